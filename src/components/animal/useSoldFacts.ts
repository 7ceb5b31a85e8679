/*
 * Turns the terms of a sale, and the animal behind them if there is one, into a code, a picture
 * and rows ready to show. The place chooses the labels and what stands for an unknown age or sex.
 * Rows are built for every case first, then cut down to the terms when the animal is missing, and
 * translated last.
 */
import { fileOf } from '@/common/client/files'
import { useLang } from '@/common/language'
import { times } from '@/common/money'
import { nameOf } from '@/common/records/names'
import { pasture } from '@/common/texts/pasture'
import { $util } from '@/common/util'
import { breedOf, coverOf, type Animal, type AnimalTerms } from '@/model/livestock/animal'
import { sexOf } from '@/model/livestock/species'
import { soldFacts } from './texts'

/** What is told of an animal that is on sale or in an order; of one that is gone from the registry its terms alone. */
export function useSoldFacts(place: keyof typeof soldFacts = 'order') {
  const { lang, t } = useLang()
  const texts = soldFacts[place]

  const codeOf = ({ livestockEntity }: AnimalTerms) => livestockEntity?.code ?? '—'
  // An empty url also falls through to the placeholder, as does a missing animal.
  const pictureOf = ({ livestockEntity }: AnimalTerms) =>
    (livestockEntity && fileOf(coverOf(livestockEntity))?.url) || '/static/pasture/Sell/noPicture.png'

  function factsOf({ unitPrice, unitDeposit, columnTime, livestockEntity }: AnimalTerms) {
    const animal: Partial<Animal> = livestockEntity ?? {}
    const { weight, birthday, sexId, dataRate } = animal
    const sex = sexOf(sexId)
    // Only on sale is the weight written with two decimals: 12.5 gives 12.50KG there and 12.5KG
    // elsewhere. A missing weight gives 0KG.
    const rows: [keyof typeof texts, string][] = [
      ['weight', `${(weight && place === 'onSale' ? Number(weight).toFixed(2) : weight) || 0}KG`],
      ['unitPrice', `￥${unitPrice}/KG`],
      ['variety', breedOf(animal, lang) || t(pasture.noEntry)],
      ['price', `￥${times(unitPrice, weight)}`],
      ['age', t(birthday ? $util.getAge(birthday) : texts.noAge)],
      ['deposit', `￥${unitDeposit}`],
      ['sex', sex ? nameOf(sex, lang) : t(texts.noSex)],
      ['rate', `${dataRate ?? 0}${t(texts.aDay)}`],
      ['sale', columnTime ? $util.formatDate(columnTime) : '—'],
    ]
    const known = livestockEntity ? rows : rows.filter(([name]) => name === 'unitPrice' || name === 'deposit' || name === 'sale')
    // A price such as ￥19938.025 would break beside another fact.
    const isWide = (name: string, value: string) => name === 'sale' || (name === 'price' && lang === 'cn' && value.length > 9)
    // Keys become labels only here, because the filter and `isWide` compare keys. ￥19938.025 has
    // 10 characters, so in Chinese it is wide.
    return known.map(([name, value]) => ({ name: t(texts[name]), value, strong: name === 'price', wide: isWide(name, value) }))
  }

  return { codeOf, factsOf, pictureOf }
}
