import { computed, reactive } from 'vue'
import type { ApiResponse } from '@/common/client/request'
import { useLang } from '@/common/language'
import type { Loading } from './keepTrue'
import { optionsOf } from './names'
import { useRows } from './useRecord'

type Row = NonNullable<Parameters<typeof optionsOf>[0]>[number]

/** Records to choose from: `<SelectField v-bind="breeds" />`. A tap on the field asks again for what did not come. */
export function useOptions(fetchRows: () => Promise<ApiResponse<Row[] | { list: Row[] }>>, loading?: Loading) {
  const { lang } = useLang()
  const { rows, load } = useRows(fetchRows, loading)
  return reactive({ options: computed(() => optionsOf(rows.value, lang)), onMissing: load })
}
