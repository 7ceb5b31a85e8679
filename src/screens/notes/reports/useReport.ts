import { reactive, ref, watch } from 'vue'
import { whileSignedIn } from '@/common/client/request'
import { useForm } from '@/common/forms/useForm'
import { useLang } from '@/common/language'
import { geocode } from '@/common/location'
import { usePage } from '@/common/page/usePage'
import { useHanded } from '@/common/records/useHanded'
import { withReason } from '@/common/texts/fill'
import { meanwhile } from '@/common/texts/meanwhile'
import { $util } from '@/common/util'
import { changeReport, readReport, reportMaker, type Report, type ReportDraft } from '@/model/notes/reports'
import { currentPosition } from '@/platform/position'
import { fields } from './texts'
import { useReportType } from './useReportType'

const failed = () => undefined

/** How many milliseconds a report waits for the phone, and then for the map service */
const patience = { phone: 20000, map: 8000 }

/** A new report to the government, or the correction of one. Nothing has to be filled in. */
export function useReport(isNew: boolean) {
  const { t } = useLang()
  const { sayDone, whileWaiting } = usePage()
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
  /** Also tells what was not found of the place that was looked for, unless its user has written an address since */
  let sent = fields.sent
  watch(
    () => form.address,
    () => (sent = fields.sent),
  )
  const { begin, submit } = useForm({
    written: () => form,
    async send() {
      if (locating.value) {
        hurry()
        await whileSignedIn(whileWaiting(located, t(meanwhile.locating)))
      }
      return isNew ? report(form) : changeReport(type, record.value!.id, form)
    },
    done: () => sayDone(sent),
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
  let located = Promise.resolve()
  let hurry = () => {}
  /** What is found replaces what was typed before, but nothing that is typed meanwhile. */
  async function find() {
    const written = form.address
    sent = fields.sent
    const hurried = new Promise<void>((begin) => (hurry = begin))
    const within = <T>(time: number, asked: Promise<T>) =>
      Promise.race([asked.catch(failed), hurried.then(() => new Promise<undefined>((passed) => setTimeout(passed, time)))])
    const point = await within(patience.phone, currentPosition())
    if (!point) return void (sent = fields.sentWithoutPlace)
    form.coordinate = `(${point.latitude}, ${point.longitude})`
    const place = await within(patience.map, geocode(point))
    if (form.address !== written) return
    if (!place) return void (sent = fields.sentWithPoint)
    const { city, district, street, poiName } = place.address
    form.address = [city, district, street, poiName].join()
  }
  function locate() {
    if (locating.value) return
    locating.value = true
    located = find().finally(() => (locating.value = false))
  }

  return { type, form, state, load, submit, locate, locating }
}
