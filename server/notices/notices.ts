import { Chance } from '../common/chance'
import { day } from '../common/time'
import type { User } from '../people/people'
import { homeVillage } from '../regions/regionNames'
import type { World } from '../world'
import type { Parts } from './parts'
import { writtenAt } from './subjects'

export interface Notice extends Parts {
  id: number
  /** 1 from the system, 2 from the administrator of a village */
  type: 1 | 2
  /** The administrator's account */
  sendUserId?: number
  fileList: number[]
  createTime: number
  updateTime?: number
  /** The account of each receiver, and whether he has read it: whatever is counted is counted here. */
  receivers: Map<number, boolean>
}

const fromSystem = [
  {
    to: 1,
    daysAgo: 29,
    cn: { title: '欢迎使用岚溪畜牧', content: '<p>您可以在这里发布买卖信息，管理自己的牧场。</p><p>遇到问题请在“设置”里联系客服。</p>' },
    mn: { title: 'ᠲᠠᠪᠲᠠᠢ ᠮᠣᠷᠢᠯᠠᠨ᠎ᠠ ᠤᠤ', content: 'ᠡᠨᠳᠡ ᠬᠤᠳᠠᠯᠳᠤᠬᠤ ᠮᠡᠳᠡᠭᠡ ᠨᠡᠢᠲᠡᠯᠡᠵᠦ᠂ ᠮᠠᠯᠵᠢᠬᠤ ᠲᠠᠯᠠᠪᠠᠢ ᠶᠢᠨ ᠬᠠᠮᠢᠶᠠᠷᠤᠯᠲᠠ ᠬᠢᠵᠦ ᠪᠣᠯᠤᠨ᠎ᠠ' },
  },
  { to: 2, daysAgo: 27, cn: { title: '欢迎使用岚溪畜牧', content: '您可以在这里发布买卖信息，管理自己的牧场。' } },
  { to: 1, daysAgo: 7, cn: { title: '实名认证已通过', content: '您的实名认证已通过审核，现在可以创建牧场。' } },
]

/** What was sent in the little world so far, the newest last. It is made when somebody first asks, as a village's people are. */
export class Notices {
  private made?: Notice[]

  constructor(private readonly world: World) {}

  get list(): Notice[] {
    return (this.made ??= [...this.ofSystem(), ...this.ofAdministrator()])
  }

  private ofSystem(): Notice[] {
    return fromSystem.map(({ to, daysAgo, cn, mn }) => {
      const part = (words?: typeof cn) => words && { ...words, voiceId: null }
      const createTime = Date.now() - daysAgo * day
      return { id: this.world.nextId(), type: 1, cn: part(cn), mn: part(mn), fileList: [], createTime, receivers: new Map([[to, true]]) }
    })
  }

  /** The administrator of the first accounts' village has sent 150, one of them to 800 people. */
  private ofAdministrator(): Notice[] {
    const { files, nextId, villagers } = this.world
    const accounts = villagers.accountsIn(homeVillage).map(({ id }) => id)
    const [first, ...others] = accounts
    return Array.from({ length: 150 }, (_, at) => {
      const chance = new Chance(at)
      const left = 149 - at
      const createTime = Date.now() - (left * 2.4 + 0.1) * day
      const { photos, ...parts } = writtenAt(createTime, at, files)
      const count = left === 2 ? 799 : chance.between(2, 60)
      const from = left ? chance.between(0, others.length - count) : 0
      const receivers = [first!, ...others.slice(from, from + count)].map((id): [number, boolean] => [
        id,
        left > 2 && (id === first || chance.percent(80)),
      ])
      return { id: nextId(), type: 2, sendUserId: 3, ...parts, fileList: photos, createTime, receivers: new Map(receivers) }
    })
  }

  send(notice: Omit<Notice, 'id' | 'createTime'>): Notice {
    const sent = { id: this.world.nextId(), createTime: Date.now(), ...notice }
    this.list.push(sent)
    return sent
  }

  receivedBy({ id }: User, type: number | undefined): Notice[] {
    return this.list.filter((notice) => notice.type === type && notice.receivers.has(id)).reverse()
  }

  sentBy({ id }: User): Notice[] {
    return this.list.filter(({ sendUserId }) => sendUserId === id).reverse()
  }
}

export const unreadOf = ({ receivers }: Notice) => Array.from(receivers).flatMap(([id, isRead]) => (isRead ? [] : [id]))
