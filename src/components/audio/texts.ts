/*
 * Holds the words shown around recording a voice clip: why the microphone is unavailable, the
 * answers offered, and a failed recording.
 */
import { general } from '@/common/texts/general'

export const texts = {
  microphoneOff: { cn: '系统麦克风已关闭', mn: 'ᠰᠢᠰᠲ᠋ᠧᠮ ᠦᠨ ᠮᠢᠺᠷᠣᠹᠣᠨ ᠬᠠᠭᠠᠭᠳᠠᠭᠰᠠᠨ' },
  understood: { cn: '确定', mn: general.confirm.mn },
  microphoneRefused: { cn: '需要麦克风权限', mn: 'ᠮᠢᠺᠷᠣᠹᠣᠨ ᠤ ᠡᠷᠬᠡ ᠬᠡᠷᠡᠭᠲᠡᠢ' },
  settings: { cn: '设置', mn: 'ᠲᠣᠬᠢᠷᠠᠭᠤᠯᠬᠤ' },
  notRecorded: { cn: '录音失败，请重试', mn: 'ᠳᠠᠭᠤ ᠬᠤᠷᠢᠶᠠᠵᠤ ᠴᠢᠳᠠᠭᠰᠠᠨ ᠦᠭᠡᠢ᠂ ᠳᠠᠬᠢᠨ ᠲᠤᠷᠰᠢᠭᠠᠷᠠᠢ' },
}
