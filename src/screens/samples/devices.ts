/*
 * Fills two equipment pages, Chinese and Mongolian, with fixed rows of devices. The Chinese rows
 * carry their switches beside a picture or a reading, while the Mongolian page gives each switch a
 * row of its own. There flatMap repeats five rows for n from 1 to 3, fifteen in all, with water
 * levels of 57%, 64% and 71%.
 */
import { pasture } from '@/common/texts/pasture'
import { words } from '@/common/texts/words'
import type { Samples } from './parts'

/**
 * Stands on each of the six Chinese rows, last where a row has two switches.
 */
const shared = '共享开关'
const camera = '/static/post/33.png'

/** What a pasture's cameras and sensors could show. */
export const devices: Samples = {
  '/pages/pasture/cn/My/equipment': {
    parts: [
      {
        rows: [
          ...['草场', '棚圈', '水井'].map((label) => ({ label, picture: camera, switches: [shared] })),
          { label: '水槽-水位仪', value: '62%', picture: '/static/pasture/My/ssw.png', switches: ['智能控制', shared] },
          { label: '棚圈-温湿度', value: '18℃ 45%', picture: '/static/pasture/My/spj.png', switches: [shared] },
          { label: '棚圈门-开关', value: '已关', picture: '/static/pasture/My/sm.png', switches: ['开关', shared] },
        ],
      },
    ],
  },
  '/pages/pasture/mn/My/device/index': {
    title: pasture.myDevices.mn,
    parts: [
      {
        rows: [1, 2, 3].flatMap((n) => [
          { label: `${words.meadow.mn} ${n}`, picture: '/static/pasture/common/camera_1.png' },
          { label: words.sharedSwitch.mn, switches: [''] },
          { label: words.waterTankWaterLevelMeter.mn, value: `${50 + n * 7}%`, picture: '/static/pasture/common/temprate.png' },
          { label: words.intelligentControl.mn, switches: [''] },
          { label: words.sharedSwitch.mn, switches: [''] },
        ]),
      },
    ],
  },
}
