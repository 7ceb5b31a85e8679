/*
 * Gathers the area modules of this folder into the one list that findAreas reads from here.
 * Importing a module is not enough: its routes and records reach the servers only once it stands
 * in the array, whose order findAreas keeps.
 */
import type { Area } from '../area'
import { account } from './account'
import { catalogue } from './catalogue'
import { files } from './files'
import { identity } from './identity'
import { joining } from './joining'
import { market } from './market'
import { marketReaders } from './marketReaders'
import { notes } from './notes'
import { notices } from './notices'
import { pastures } from './pastures'
import { phone } from './phone'
import { publish } from './publish'
import { publishPayments } from './publishPayments'
import { regions } from './regions'
import { settings } from './settings'
import { signInRoads } from './signIn'
import { villagers } from './villagers'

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
