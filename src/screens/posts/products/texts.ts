/*
 * Passes the filter label on from the shared pasture texts.
 */
import { pasture } from '@/common/texts/pasture'

export const texts = {
  filter: pasture.Filter,
}
