/** The recorder speaks Chinese on every screen. */
const everywhere = (text: string) => ({ cn: text, mn: text })

export const texts = {
  notUploaded: '语音上传失败! ',
  microphoneOff: '系统麦克风已关闭',
  understood: everywhere('确定'),
  microphoneRefused: '需要麦克风权限',
  settings: everywhere('设置'),
  notRecorded: { cn: '录音失败，请重试', mn: 'ᠳᠠᠭᠤ ᠬᠤᠷᠢᠶᠠᠵᠤ ᠴᠢᠳᠠᠭᠰᠠᠨ ᠦᠭᠡᠢ᠂ ᠳᠠᠬᠢᠨ ᠲᠤᠷᠰᠢᠭᠠᠷᠠᠢ' },
}
