import type { Area } from '../area'
import { makeNodes, type PlatformNode } from './nodes'
import { makePurchases, purchases, type Purchase } from './purchases'
import { makeSales, sales, type Sale } from './sales'

declare module '../world' {
  interface World {
    nodes: PlatformNode[]
    purchases: Purchase[]
    sales: Sale[]
  }
}

const records: Area['records'] = {
  nodes: ({ people, files }) => makeNodes(people, files),
  purchases: ({ nextId, nodes, species, files }) => makePurchases(nextId, nodes, species, files),
  sales: ({ nextId }) => makeSales(nextId),
}

export const areas: Area[] = [{ records }, purchases, sales]
