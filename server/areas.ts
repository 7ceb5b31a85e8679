import type { Area } from './area'
import { account } from './people/account'
import { catalogue } from './livestock/catalogue'
import { files } from './files/uploads'
import { identity } from './identity/verification'
import { joining } from './pastures/joining'
import { market } from './posts/market'
import { marketReaders } from './posts/marketReaders'
import { notes } from './notes/answers'
import { notices } from './notices/answers'
import { pastures } from './pastures/answers'
import { phone } from './phone/services'
import { publish } from './posts/publish'
import { publishPayments } from './posts/publishPayments'
import { regions } from './regions/answers'
import { settings } from './people/settings'
import { signInRoads } from './people/signIn'
import { villagers } from './village/villagers'

export const areas: Area[] = [
  signInRoads,
  account,
  identity,
  settings,
  files,
  regions,
  catalogue,
  pastures,
  joining,
  phone,
  market,
  marketReaders,
  publish,
  publishPayments,
  notes,
  notices,
  villagers,
]
