import type { Area } from '../area'
import { identity } from './verification'

export const areas: Area[] = [identity]
