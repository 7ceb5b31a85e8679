/*
 * Words the filters and sort orders of a list whose labels are single strings, not pairs of
 * languages.
 */
import { herdsman } from '@/common/texts/herdsman'
import { pasture } from '@/common/texts/pasture'

const { addressLabel, comprehensiveSorting } = herdsman.homeProductList

/** This list speaks both languages at once. */
export const propertyTexts = {
  region: addressLabel.mn,
  allRegions: '全部地区',
  filter: pasture.Filter.mn,
}

/**
 * Each label goes with its own `orderby` value.
 */
export const propertyOrders = [
  { text: comprehensiveSorting.mn, orderby: 'id' },
  { text: '发布时间', orderby: 'create_time' },
  { text: '浏览量', orderby: 'pageviews' },
]
