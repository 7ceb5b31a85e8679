import { devices } from './devices'
import { mongolian } from './mongolian'
import type { Samples } from './parts'
import { raising } from './raising'
import { selling } from './selling'

/** What the sample pages hold, by their routes. */
export const samples: Samples = {
  ...selling,
  ...raising,
  ...devices,
  ...mongolian,
  '/pages/herdsman/cn/my/myRole/Review': { parts: [{ text: '123' }] },
  '/pages/herdsman/mn/my/myRole/InformationManagers': { parts: [] },
  '/pages/pasture/cn/Hase/ECharts': {
    parts: [
      {
        shares: [
          { label: '已有', value: 310 },
          { label: '缺少', value: 60 },
        ],
      },
    ],
  },
}
