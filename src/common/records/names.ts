import { $api } from '@/common/client/request'
import type { Lang } from '@/common/language'

/** A record with a name in each language, in one of the servers' ways to write it. Some have no Mongolian one. */
type Named = Partial<Record<'name' | 'nameCn' | 'nameMn' | 'label' | 'labelMn', string>>

export const nameOf = ({ name, nameCn, label, nameMn, labelMn }: Named, lang: Lang): string =>
  (lang === 'mn' && (nameMn || labelMn)) || name || nameCn || label || ''

/** Records as a `SelectField` offers them. */
export const optionsOf = (records: (Named & { id: number })[] | undefined, lang: Lang) =>
  (records ?? []).map((record) => ({ value: record.id, title: nameOf(record, lang) }))

/** An item of the main server's dictionaries, such as a sex, a kind of firm or a reason. */
export interface DictionaryItem {
  id: number
  label: string
  labelMn?: string
}

export const readDictionary = (code: string) => $api.GET<DictionaryItem[]>(`config/dict/tree/code?code=${code}`)
