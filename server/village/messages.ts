import type { Area } from '../area'
import { ownVillager } from './rights'

/** A text message that was sent to a phone. */
export interface TextMessage {
  mobile: string
  text: string
}

/** What the manager has sent to the phones of his villagers. */
export const messages: Area = {
  main(routes, { textMessages }) {
    const send = (path: string, numberField: string, text: string) =>
      routes.post(path, (call) => {
        const [mobile, idNumber] = [call.text('mobile'), call.need(numberField)]
        const { name } = ownVillager(call, (villager) => villager.idNumber === idNumber && villager.mobile === mobile)
        if (!mobile) throw call.refusal('请输入手机号', 'ᠭᠠᠷ ᠤᠲᠠᠰᠤᠨ ᠤ ᠨᠣᠮᠧᠷ ᠢᠶᠠᠨ ᠣᠷᠣᠭᠤᠯᠤᠭᠠᠷᠠᠢ')
        textMessages.push({ mobile, text: `【岚溪畜牧】${name}，${text}` })
      })
    send('notice/notice/SMS/addnomads', 'idNumber', '您已登记为本嘎查村牧民，请用本手机号登录。')
    send('notice/notice/SMS/confirmation', 'id_number', '您的账号是本手机号，登录时获取验证码即可。')
  },
}
