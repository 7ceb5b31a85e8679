import { fileOf } from '@/common/client/files'
import { useLang } from '@/common/language'
import { nameOf } from '@/common/records/names'
import { sameId } from '@/common/records/sameId'
import { useRecord } from '@/common/records/useRecord'
import { $util } from '@/common/util'
import { allSpecies } from '@/model/livestock/species'
import { buyingPointOf } from '@/model/sale/buyingPoints'
import type { Purchase } from '@/model/sale/purchases'
import { texts } from './texts'

/** What a buying point looks for, among others: `<FactsCard v-bind="cardOf(purchase)" />`. */
export function usePurchaseCard() {
  const { cn, lang, t } = useLang()
  const { record: species } = useRecord(allSpecies)

  /** The species and the breed in words */
  function kindOf({ livestockTypeId, livestockVarietyId }: Purchase) {
    const type = species.value?.list.find(({ id }) => sameId(id, livestockTypeId))
    const breed = type?.livestockVarietyEntitys?.find(({ id }) => sameId(id, livestockVarietyId))
    return [type, breed].map((one) => (one ? nameOf(one, lang) : t(texts.noLimit))) as [string, string]
  }

  function pictureOf({ coverId }: Purchase) {
    const file = fileOf(coverId)
    return (cn && (file?.thumbnailUrl || file?.networkUrl)) || file?.url || '/static/pasture/My/noPic.png'
  }

  function factsOf(purchase: Purchase) {
    const [type, breed] = kindOf(purchase)
    return [
      { name: `${type}${cn ? '：' : '᠄'}`, value: t(texts.heads, purchase.qty) },
      { name: t(texts.lack), value: purchase.remainingQty, strong: purchase.remainingQty > 0 },
      { name: t(texts.variety), value: breed },
      { name: t(texts.deposit), value: t(texts.aHead, purchase.unitDeposit) },
      { name: t(texts.collected), value: $util.formatDate(purchase.pickUpTime) },
      { name: t(texts.point), value: buyingPointOf(purchase.songgeId)?.name ?? '' },
      { name: t(texts.created), value: $util.formatDate(purchase.createTime) },
      { name: t(texts.views), value: purchase.views },
    ]
  }

  const cardOf = (purchase: Purchase) => ({
    title: purchase.title,
    mark: t(texts.aKilogram, purchase.unitPrice),
    picture: pictureOf(purchase),
    facts: factsOf(purchase),
  })

  return { cardOf, kindOf, pictureOf }
}
