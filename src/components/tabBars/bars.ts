/*
 * Keeps one list of tabs for each `BarName`, built by `tab` from an icon path and an optional
 * name. The `Record` type makes a missing bar a type error. `message` is a position in `tabs`
 * counted from 0, so it has to move along when a tab before it is added, removed or reordered.
 */
import type { Bilingual } from '@/common/texts/dictionary'

interface Tab {
  icon: string
  selectedIcon: string
  /**
   * Absent in `herdsmanHelp`, whose tabs are icons alone.
   */
  text?: Bilingual
}

interface Bar {
  tabs: Tab[]
  /** The tab that tells when messages wait. */
  message?: number
  /** Its Mongolian names are longer than the bar of the others is high. */
  tall?: boolean
}

export type BarName = 'herdsman' | 'herdsmanHelp' | 'villageAdmin' | 'pasture' | 'pastureMember' | 'raising' | 'raisingMember'

/**
 * `selected` goes between the icon's name and `.png`: `tabbar/home` gives
 * `/static/tabbar/home_h.png`, while the icons of `pastureMember` pass `h` and give
 * `pastures-yzh.png`.
 */
function tab(icon: string, text?: Bilingual, selected = '_h'): Tab {
  return { icon: `/static/${icon}.png`, selectedIcon: `/static/${icon}${selected}.png`, text }
}

/**
 * These three objects stand in more than one bar, so a change to one shows in each bar that lists
 * it.
 */
const raise = tab('ranch/tabbar/raise', { cn: '养殖', mn: 'ᠲᠡᠵᠢᠭᠡᠬᠦ' })
const messages = tab('ranch/tabbar/message', { cn: '信息', mn: 'ᠮᠡᠳᠡᠭᠡ' })
const mine = tab('tabbar/mine', { cn: '我的', mn: 'ᠮᠢᠨᠦᠬᠢ' })

/** The bars of the homes that uni-app's own tab bar does not serve. */
export const bars: Record<BarName, Bar> = {
  herdsman: {
    tabs: [
      tab('tabbar/home', { cn: '首页', mn: '' }),
      tab('tabbar/post', { cn: '发布', mn: '' }),
      tab('tabbar/message', { cn: '消息', mn: '' }),
      tab('tabbar/mine', { cn: '我的', mn: '' }),
    ],
    message: 2,
  },
  herdsmanHelp: {
    tabs: [tab('tabbar/post'), tab('tabbar/message'), tab('tabbar/mine')],
    message: 1,
  },
  villageAdmin: {
    tabs: [
      tab('tabbar/home', { cn: '业务', mn: '' }),
      tab('tabbar/message', { cn: '消息', mn: '' }),
      tab('tabbar/mine', { cn: '我的', mn: '' }),
    ],
    message: 1,
  },
  pasture: {
    tabs: [
      tab('ranch/tabbar/purchase', { cn: '交易', mn: 'ᠠᠷᠠᠯᠵᠢᠶ᠎ᠠ' }),
      tab('ranch/tabbar/business', { cn: '追溯', mn: 'ᠤᠭ ᠡᠬᠢ ᠶᠢ ᠮᠥᠰᠬᠢᠬᠦ' }),
      messages,
      tab('ranch/tabbar/ranch', { cn: '牧场的', mn: 'ᠮᠠᠯᠵᠢᠬᠤ ᠲᠠᠯᠠᠪᠠᠢ' }),
    ],
    message: 2,
  },
  pastureMember: {
    tabs: [
      tab('pasture/tab/pastures-yz', { cn: '业务', mn: 'ᠠᠵᠢᠯ ᠬᠡᠷᠡᠭ' }, 'h'),
      tab('pasture/tab/pastures-mc', { cn: '牧场的', mn: 'ᠮᠠᠯᠵᠢᠬᠤ ᠲᠠᠯᠠᠪᠠᠢ' }, 'h'),
    ],
  },
  raising: {
    tabs: [
      raise,
      tab('ranch/tabbar/purchase', { cn: '出售', mn: 'ᠬᠤᠳᠠᠯᠳᠤᠬᠤ' }),
      tab('ranch/tabbar/wanted', { cn: '采购', mn: 'ᠬᠤᠳᠠᠯᠳᠤᠨ ᠠᠪᠬᠤ' }),
      messages,
      mine,
    ],
    message: 3,
    tall: true,
  },
  raisingMember: { tabs: [raise, mine], tall: true },
}
