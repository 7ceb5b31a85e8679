export const texts = {
  updateTitle: { cn: '版本更新', mn: 'ᠬᠡᠪᠯᠡᠯ ᠰᠢᠨᠡᠳᠬᠡᠬᠦ' },
  updateOffer: {
    cn: '有新的版本发布，更新内容为 %1，是否立即进行新版本下载？',
    mn: 'ᠰᠢᠨ᠎ᠡ ᠬᠡᠪᠯᠡᠯ ᠨᠡᠢᠲᠡᠯᠡᠭᠳᠡᠪᠡ᠂ ᠰᠢᠨᠡᠳᠬᠡᠭᠰᠡᠨ ᠠᠭᠤᠯᠭ᠎ᠠ᠄ %1᠃ ᠣᠳᠣ ᠪᠠᠭᠤᠯᠭᠠᠬᠤ ᠤᠤ？',
  },
  updateNow: { cn: '立即更新', mn: 'ᠳᠠᠷᠤᠢ ᠰᠢᠨᠡᠳᠬᠡᠬᠦ' },
  updateLater: { cn: '稍后进行', mn: 'ᠳᠠᠷᠠᠭ᠎ᠠ ᠰᠢᠨᠡᠳᠬᠡᠬᠦ' },
  /** In a waiting sign a Mongolian text would lie on its side: there the numbers must do. */
  downloading: { cn: '正在下载', mn: '' },
  connected: { cn: '已连接到服务器', mn: '' },
  received: { cn: '  正在下载%1%  ', mn: '%1%' },
  installFailed: { cn: '安装失败', mn: 'ᠤᠭᠰᠠᠷᠠᠵᠤ ᠴᠢᠳᠠᠭᠰᠠᠨ ᠦᠭᠡᠢ' },
  downloadFailed: {
    cn: '下载失败，请您检查网络或稍后再试',
    mn: 'ᠪᠠᠭᠤᠯᠭᠠᠵᠤ ᠴᠢᠳᠠᠭᠰᠠᠨ ᠦᠭᠡᠢ᠂ ᠰᠦᠯᠵᠢᠶ᠎ᠡ ᠪᠡᠨ ᠪᠠᠢᠴᠠᠭᠠᠭᠠᠷᠠᠢ᠂ ᠡᠰᠡᠪᠡᠯ ᠲᠦᠷ ᠬᠦᠯᠢᠶᠡᠭᠡᠳ ᠳᠠᠬᠢᠨ ᠲᠤᠷᠰᠢᠭᠠᠷᠠᠢ',
  },
  updateFailed: { cn: '更新失败-03', mn: 'ᠰᠢᠨᠡᠳᠬᠡᠵᠦ ᠴᠢᠳᠠᠭᠰᠠᠨ ᠦᠭᠡᠢ 03' },
}
