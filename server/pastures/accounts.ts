/*
 * Keeps the applications for receiving accounts and which account each pasture uses. A form sent
 * in waits as "031" until the reviewAccount trigger makes it "99" or "-1", and only a "99" can
 * then be chosen for a pasture. Applications belong to users and the choice to a pasture, so the
 * two are checked apart.
 */
import { refuse } from '../answer'
import type { Area } from '../area'
import type { Call } from '../call'
import { noRight, ownPasture } from './rights'

/** An application to receive payments, as its form sends it. */
interface MerchantAccount {
  id: number
  userId: number
  /** "031" under review, "99" finished, "-1" failed */
  status: string
  form: Record<string, unknown>
}

export interface Accounts {
  list: MerchantAccount[]
  /** The account that receives for each pasture */
  current: Map<number, number>
}

export const makeAccounts = (nextId: () => number): Accounts => {
  const form = (name: string, mobile: string) => ({
    name,
    aliasName: name,
    merchantType: 'PERSONAL_MERCHANT',
    mcc: '5422',
    certType: 'ID_NUMBER',
    certNo: '152526198001010019',
    contactInfos: [{ name, mobile }],
    alipayLogonId: mobile,
    defaultSettleRule: { defaultSettleType: 'alipayAccount', defaultSettleTarget: mobile },
    roleType: 1,
  })
  const list = [
    { id: nextId(), userId: 1, status: '99', form: form('巴雅尔', '13800000001') },
    { id: nextId(), userId: 1, status: '-1', form: form('其其格', '13800000002') },
  ]
  // Pasture 1 starts with the finished account in use; the failed one is there to be corrected and
  // sent again.
  return { list, current: new Map([[1, list[0]!.id]]) }
}

const needed = ['name', 'aliasName', 'certNo', 'alipayLogonId']

/**
 * Checks the form before anything is stored and returns all its fields except sys_lang, not just
 * the needed ones. Only the first contact is looked at, and blanks alone don't count as text.
 */
function complete(call: Call) {
  const [contact] = call.list<{ name?: string; mobile?: string }>('contactInfos')
  if (needed.some((name) => !call.text(name).trim()) || !contact?.name || !contact.mobile)
    throw call.refusal('请填写完整', 'ᠪᠦᠷᠢᠨ ᠪᠥᠭᠯᠡᠭᠡᠷᠡᠢ')
  const { sys_lang: _, ...form } = call.fields
  return form
}

/** The accounts that receive a pasture's payments. They are its owner's; each pasture has one that is in use. */
export const accounts: Area = {
  main(routes, { accounts, nextId }) {
    const own = (call: Call, id?: number) => {
      const account = accounts.list.find((one) => one.id === id)
      // An unknown id ends here too, since undefined matches no user id, so the answer is the same
      // as for somebody else's account.
      if (account?.userId !== call.user.id) throw noRight(call)
      return account
    }
    routes.get('permission/alipay/store', (call) => {
      const pasture = ownPasture(call, call.needNumber('ranch_id'))
      const list = accounts.list.filter(({ userId }) => userId === call.user.id)
      // The stored form may carry an id of its own from a resubmission, so id and status come
      // after it and win.
      return { list: list.map(({ id, status, form }) => ({ ...form, id, status, isSet: accounts.current.get(pasture.id) === id })) }
    })
    routes.post('permission/alipay/store', (call) => {
      const form = complete(call)
      // Sending an application again replaces its whole form and puts it back under review, under
      // the same id and in the same place in the list.
      if (call.has('id')) Object.assign(own(call, call.number('id')), { form, status: '031' })
      else accounts.list.push({ id: nextId(), userId: call.user.id, status: '031', form })
    })
    routes.put('permission/ranchmerchant', (call) => {
      const pasture = ownPasture(call, call.needNumber('ranchId'))
      const account = own(call, call.number('applyId'))
      if (account.status !== '99') throw call.refusal('该账户尚未审核通过', 'ᠡᠨᠡ ᠳᠠᠩᠰᠠ ᠬᠢᠨᠠᠨ ᠰᠢᠯᠭᠠᠯᠲᠠ ᠶᠢ ᠳᠠᠪᠠᠭ᠎ᠠ ᠦᠭᠡᠢ')
      // Setting the key again replaces the pasture's former choice, which keeps it to one account.
      accounts.current.set(pasture.id, account.id)
    })
  },
  triggers: [
    {
      name: 'reviewAccount',
      does: 'has Alipay decide on the last receiving account that a user applied for',
      fields: { mobile: 'the user', refused: 'true: it refuses' },
      run: ({ mobile, refused }, { accounts, people }) => {
        const user = people.withMobile(String(mobile)) ?? refuse('no such user')
        // The filter makes a new array, so pop takes the newest application without removing it
        // from the store.
        const account = accounts.list.filter(({ userId }) => userId === user.id).pop() ?? refuse('this user has none')
        // Both true and "true" refuse; anything else, or nothing, approves.
        account.status = String(refused) === 'true' ? '-1' : '99'
      },
    },
  ],
}
