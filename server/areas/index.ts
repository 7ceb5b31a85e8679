import type { Area } from '../area'
import { regions } from './regions'

export const areas: Area[] = [regions]
