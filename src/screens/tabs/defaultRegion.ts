import type { Region } from '@/store/userinfoStore'

/** Where a user is at home until he chooses a region. */
export const defaultRegion: Region = {
  id: 15,
  level: 1,
  name: '内蒙古自治区',
  nameMn: 'ᠥᠪᠥᠷ ᠮᠣᠩᠭᠣᠯ ᠤᠨ ᠥᠪᠡᠷᠲᠡᠭᠡᠨ ᠵᠠᠰᠠᠬᠤ ᠣᠷᠣᠨ',
  path: '-15-',
  status: 'ENABLED',
  createTime: 1640966400000,
  updateTime: 1640966400000,
}
