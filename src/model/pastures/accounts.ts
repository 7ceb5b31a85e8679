import { changes } from '@/common/client/changes'
import { makeNew } from '@/common/client/makeNew'
import { $api } from '@/common/client/request'

export const accountStatus = { finished: '99', failed: '-1', underReview: '031' }

/** An application to receive payments through Alipay, as a person. */
export interface ReceivingAccount {
  id?: number
  name: string
  aliasName: string
  merchantType: string
  /** Category of the merchant */
  mcc: string
  certType: string
  certNo: string
  certName: string
  certImage: string
  legalName: string
  legalCertType: string
  legalCertNo: string
  legalCertFrontImage: string
  legalCertBackImage: string
  licenseAuthLetterImage: string
  contactInfos: { name: string; mobile: string }[]
  servicePhone: string
  /** The Alipay account that the money goes to */
  alipayLogonId: string
  defaultSettleRule: { defaultSettleType: string; defaultSettleTarget: string }
  roleType: number
  /** Some servers write numbers */
  status?: string | number
  /** Whether the pasture receives its payments here */
  isSet?: boolean | number
}

export const newAccount = (): ReceivingAccount => ({
  name: '',
  aliasName: '',
  merchantType: 'PERSONAL_MERCHANT',
  mcc: '5422',
  certType: 'ID_NUMBER',
  certNo: '',
  certName: '',
  certImage: '',
  legalName: '',
  legalCertType: 'MAINLAND_ID_NUMBER',
  legalCertNo: '',
  legalCertFrontImage: '',
  legalCertBackImage: '',
  licenseAuthLetterImage: '',
  contactInfos: [{ name: '', mobile: '' }],
  servicePhone: '',
  alipayLogonId: '',
  defaultSettleRule: { defaultSettleType: 'alipayAccount', defaultSettleTarget: '' },
  roleType: 1,
})

export const readAccounts = (ranch_id: number) =>
  $api.GET<{ list: (ReceivingAccount & { id: number })[] }>('permission/alipay/store', { page: 1, limit: 100, type: 0, ranch_id })

function apply(account: ReceivingAccount) {
  const defaultSettleRule = { ...account.defaultSettleRule, defaultSettleTarget: account.alipayLogonId }
  return changes('pastures', $api.POST<never>('permission/alipay/store', { ...account, defaultSettleRule }, 'JSON'))
}

/** Applies for accounts, for each once though its answer was lost, or again with what was changed. */
export function accountApplyMaker(ranchId: number) {
  const create = makeNew({
    make: apply,
    rows: () => readAccounts(ranchId),
    isMadeFrom: (row, { certNo, alipayLogonId }: ReceivingAccount) => row.certNo === certNo && row.alipayLogonId === alipayLogonId,
    correct: ({ id }, account) => apply({ ...account, id }),
  })
  return (account: ReceivingAccount) => (account.id ? apply(account) : create(account))
}

/** From now on the pasture receives its payments on this account. */
export const receiveOn = (ranchId: number, applyId: number) =>
  changes('pastures', $api.PUT('permission/ranchmerchant', { applyId, ranchId }, 'JSON'))
