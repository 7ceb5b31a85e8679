import type { Area } from '../area'
import { villagers } from './villagers'

export const areas: Area[] = [villagers]
