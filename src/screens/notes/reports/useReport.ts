import { reactive, ref, watch } from 'vue'
import { useForm } from '@/common/forms/useForm'
import { getLocation } from '@/common/location'
import { useHanded } from '@/common/records/useHanded'
import { withReason } from '@/common/texts/fill'
import { $util } from '@/common/util'
import { changeReport, readReport, reportMaker, type Report, type ReportDraft } from '@/model/notes/reports'
import { fields } from './texts'
import { useReportType } from './useReportType'

/** A new report to the government, or the correction of one. Nothing has to be filled in. */
export function useReport(isNew: boolean) {
  const type = useReportType()
  const form = reactive<ReportDraft>({
    title: '',
    name: '',
    phone: '',
    regionId: 0,
    address: '',
    coordinate: '',
    date: '',
    content: '',
    voiceFileId: 0,
    images: [],
  })
  const { record, state, load } = useHanded<Report>('item', (id) => readReport(type, id))

  const report = reportMaker(type)
  const { begin, submit } = useForm({
    written: () => form,
    async send() {
      await located
      return isNew ? report(form) : changeReport(type, record.value!.id, form)
    },
    done: fields.sent,
    leave: 1,
    failed: withReason(fields.notSent),
    repeatable: true,
  })
  watch(record, (found) => {
    if (!found || isNew) return
    const { id: _id, createTime: _time, date, regionId, voiceFileId, ...texts } = found
    Object.assign(form, texts, {
      regionId: Number(regionId) || 0,
      voiceFileId: Number(voiceFileId) || 0,
      date: $util.formatDate(date, true),
    })
    begin()
  })

  const locating = ref(false)
  let located: Promise<void> | undefined
  /** What is found replaces what was typed before, but nothing that is typed meanwhile. */
  async function find() {
    const written = form.address
    locating.value = true
    const place = await getLocation().catch(() => undefined)
    locating.value = false
    if (!place) return
    const { city, district, street, poiName } = place.address
    if (form.address === written) form.address = [city, district, street, poiName].join()
    form.coordinate = `(${place.latitude}, ${place.longitude})`
  }

  const locate = () => void (located = find())

  return { type, form, state, load, submit, locate, locating }
}
