/*
 * Answers region requests in two shapes, as full regions and as the id and label items that
 * dictionaries use, both read from the one Regions object of the world. An id that belongs to no
 * region gives an empty list; the search by area name is the one that reports a failure.
 */
import type { Area } from '../area'
import type { DictionaryItem } from '../common/dictionary'
import type { Region, RegionTree } from './regions'

const asItem = (region: Region) => ({ id: region.id, label: region.name, labelMn: region.nameMn })

const asTree = (region: RegionTree): DictionaryItem => ({ ...asItem(region), children: region.children.map(asTree) })

/** Regions, and the dictionaries, one of which holds the same regions once more. */
export const regions: Area = {
  main({ open }, { regions, dictionaries }) {
    const { root } = regions

    open.get('config/region/:id/down', (call) => regions.children(call.needNumber('id')))
    open.get('config/region/:id/parents', (call) => regions.parents(call.needNumber('id')))
    // Without an id this looks up 0, which is no region, and so answers with an empty list.
    open.get('config/region/parents', (call) => regions.parents(call.number('id') ?? 0))
    // 150 is another id of the whole tree.
    open.get('config/region/:id/tree', (call) => {
      const id = call.needNumber('id')
      // tree() gives undefined for an unknown id, and the filter turns that into an empty list.
      return [regions.tree(id === 150 ? root.id : id)].filter(Boolean)
    })
    // Id 0 or none gives the root itself, from which a caller can go down level by level.
    open.get('config/region/child/:id', (call) => (call.number('id') ? regions.children(call.needNumber('id')) : [root]))
    open.get('config/region/parse/location', (call) => regions.parents(regions.near(call.needNumber('lon'), call.needNumber('lat')).id))
    open.get('config/region/areaname', (call) => {
      const city = call.text('city')
      // The first region in order of adding wins. A blank city is shut out because every name
      // starts with the empty string.
      const found = regions.all.find((region) => region.level <= 3 && city !== '' && region.name.startsWith(city))
      if (!found) throw call.missing('地区不存在', 'ᠲᠤᠰ ᠣᠷᠣᠨ ᠨᠤᠲᠤᠭ ᠦᠭᠡᠢ')
      return found
    })

    open.get('config/dict/tree/code', (call) =>
      call.text('code') === 'region' ? [asTree(regions.tree(root.id)!)] : (dictionaries[call.text('code')] ?? []),
    )
    open.get('config/dict/child/code/region', () => regions.children(root.id).map(asItem))
    open.get('config/dict/child/:id', (call) => regions.children(call.needNumber('id')).map(asItem))
    // Comparing with root by identity works because parents() hands out the stored objects, not
    // copies.
    open.get('config/dict/parents', (call) =>
      regions.parents(call.number('id') ?? 0).map((region) => ({ ...asItem(region), code: region === root ? 'region' : '' })),
    )
  },
}
