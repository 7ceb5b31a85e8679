import { $api, type Page } from '@/common/client/request'

/** What traces, herd information and offers choose from. Its ids are not those of the registry's species and breeds. */
export interface CatalogueItem {
  id: number
  name: string
  nameMn?: string
  /** A file; only types have one */
  icon?: number
}

type Asked = { page: number; limit: number }

export const readCatalogueTypes = (asked?: Asked) => $api.GET<Page<CatalogueItem>>('ranch/livestocktype', asked)

export const readCatalogueBreeds = (typeId: number) => $api.GET<CatalogueItem[]>('ranch/livestockvariety', { livestock_type_id: typeId })

export const readFarmingMethods = (asked?: Asked) => $api.GET<Page<CatalogueItem>>('ranch/farmingmethod', asked)
