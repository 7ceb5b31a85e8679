/*
 * The label for locating, its Mongolian borrowed from the herdsman texts.
 */
import { herdsman } from '@/common/texts/herdsman'

export const texts = { locate: { cn: '定位', mn: herdsman.chooseCity.locationLabel.mn } }
