interface Part {
  title: string
  content: string
}

/** A notice for one user: 1 from the system, 2 from the village's administrator, 3 a public announcement. */
export interface Notice {
  id: number
  userId: number
  type: 1 | 2 | 3
  isRead: boolean
  createTime: number
  /** What it says in Chinese and in Mongolian; one of them may be missing */
  cn?: Part
  mn?: Part
}

const hour = 3600000

/** What the system has told the people of the little world so far. */
export function makeNotices(): Notice[] {
  const rows: [userId: number, hoursAgo: number, cn?: Part, mn?: Part][] = [
    [
      1,
      700,
      { title: '欢迎使用岚溪畜牧', content: '<p>您可以在这里发布买卖信息，管理自己的牧场。</p><p>遇到问题请在“设置”里联系客服。</p>' },
      { title: 'ᠲᠠᠪᠲᠠᠢ ᠮᠣᠷᠢᠯᠠᠨ᠎ᠠ ᠤᠤ', content: 'ᠡᠨᠳᠡ ᠬᠤᠳᠠᠯᠳᠤᠬᠤ ᠮᠡᠳᠡᠭᠡ ᠨᠡᠢᠲᠡᠯᠡᠵᠦ᠂ ᠮᠠᠯᠵᠢᠬᠤ ᠲᠠᠯᠠᠪᠠᠢ ᠶᠢᠨ ᠬᠠᠮᠢᠶᠠᠷᠤᠯᠲᠠ ᠬᠢᠵᠦ ᠪᠣᠯᠤᠨ᠎ᠠ' },
    ],
    [1, 160, { title: '实名认证已通过', content: '您的实名认证已通过审核，现在可以创建牧场。' }],
    [2, 650, { title: '欢迎使用岚溪畜牧', content: '您可以在这里发布买卖信息，管理自己的牧场。' }],
  ]
  return rows.map(([userId, hoursAgo, cn, mn], at) => ({
    id: at + 1, userId, type: 1, isRead: true, createTime: Date.now() - hoursAgo * hour, cn, mn,
  }))
}
