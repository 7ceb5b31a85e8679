import type { Area } from '../area'
import { makeNodes, type PlatformNode } from './nodes'

declare module '../world' {
  interface World {
    nodes: PlatformNode[]
  }
}

const records: Area['records'] = {
  nodes: ({ people, files }) => makeNodes(people, files),
}

export const areas: Area[] = [{ records }]
