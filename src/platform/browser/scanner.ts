import { pickPictures } from '../files'
import { Panel } from './panel'

const texts = {
  title: { cn: '扫一扫', mn: 'ᠰᠢᠷᠪᠢᠬᠦ' },
  content: { cn: '二维码内容', mn: 'ᠺᠣᠳ᠋ ᠤᠨ ᠠᠭᠤᠯᠭ᠎ᠠ' },
  picture: { cn: '选择图片', mn: 'ᠵᠢᠷᠤᠭ ᠰᠣᠩᠭᠣᠬᠤ' },
  confirm: { cn: '确认', mn: 'ᠪᠠᠲᠤᠯᠠᠬᠤ' },
}

/** A code out of a picture of it, or typed in by hand. */
export function scanInBrowser(): Promise<string | undefined> {
  const panel = new Panel<string>(texts.title)

  async function fromPicture() {
    const [picture] = await pickPictures({ sourceType: ['album'] })
    // The reader is large, so it comes only now that there is something to read.
    const { readQr } = await import('./readQr')
    panel.finish(await readQr(picture!.path))
  }

  panel.button(panel.say(texts.picture), () => void fromPicture().catch((error) => console.warn('scanner', error)))
  const content = panel.field(texts.content)
  panel.button(panel.say(texts.confirm), () => panel.finish(content.value))
  return panel.result
}
