import type { Area } from '../area'
import { account } from './account'
import { catalogue } from './catalogue'
import { files } from './files'
import { identity } from './identity'
import { joining } from './joining'
import { pastures } from './pastures'
import { regions } from './regions'
import { settings } from './settings'
import { signInRoads } from './signIn'

export const areas: Area[] = [signInRoads, account, identity, settings, files, regions, catalogue, pastures, joining]
