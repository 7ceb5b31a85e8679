import { computed, ref, shallowRef, watch } from 'vue'
import { makeAmong } from '@/common/client/makeNew'
import { whileSignedIn, type ApiResponse } from '@/common/client/request'
import { useSending } from '@/common/forms/useSending'
import { useLang, type Lang } from '@/common/language'
import { leavingAnswered } from '@/common/page/layers'
import { askBeforeLeaving } from '@/common/page/leaving'
import { inMemory, useQuery } from '@/common/page/routes'
import { usePage } from '@/common/page/usePage'
import { useRecord } from '@/common/records/useRecord'
import { general } from '@/common/texts/general'
import { pasture } from '@/common/texts/pasture'
import { texts as feeTexts } from '@/components/payment/texts'
import { usePaidTranslation } from '@/components/payment/usePaidTranslation'
import { useUnsettledPurchase } from '@/components/payment/useUnsettledPurchase'
import { account } from '@/model/people/account'
import { changePost, createPost, readCreated, readNewestOwn, type Draft } from '@/model/posts/newPost'
import { readRelease } from '@/model/posts/ownPosts'
import { dueIn } from '@/model/posts/payment'
import { contentForOther, type BrowseRegion, type PartContent, type Release } from '@/model/posts/release'
import { texts } from './texts'

/** A new post: its two languages, where it may be seen, and the way to publish it. */
export function useAddPost() {
  const { lang } = useLang()
  const { ask, goBack, here, leaveSoon, leftUnasked, moving, open, openIn, say, sayDone, whileWaiting } = usePage()
  const cn = lang === 'cn'
  const query = useQuery<'/pages/herdsman/cn/post/torelease'>()
  const categoryId = query.number('categoryId') ?? 0

  const content = { cn: shallowRef<PartContent>(), mn: shallowRef<PartContent>() }
  const submitted = computed(() => ({ cn: content.cn.value?.submitted, mn: content.mn.value?.submitted }))
  const selectRegionList = shallowRef<BrowseRegion[]>([])
  const isShelves = ref(false)
  /** Past the category browser, to where the user began. */
  const toTheBeginning = () => goBack(2)
  /** What the server does not hold, and going back would lose. */
  let unsaved = false
  const { sending, send, lastTry, unasked } = useSending()
  askBeforeLeaving(() => unsaved || lastTry() === 'unclear', lastTry)

  function write(part: Lang) {
    const [own, other] = part === 'cn' ? [content.cn, content.mn] : [content.mn, content.cn]
    if (!own.value && other.value?.submitted) own.value = contentForOther(other.value)
    const categoryName = cn ? undefined : query.text('categoryName')
    openIn(
      part,
      '/pages/herdsman/cn/post/editrelease',
      { categoryId, categoryName, info: inMemory(own.value ?? {}) },
      (written: PartContent) => {
        own.value = written
        unsaved = true
      },
    )
  }

  const chooseRegions = () =>
    open('/pages/herdsman/cn/post/selectRegion', { selectRegionList: selectRegionList.value }, (list: BrowseRegion[]) => {
      selectRegionList.value = list
    })

  const { record: userInfo, load: loadUser } = useRecord(account.read, { shared: true })

  /** It stays when its payment is not made: it is then paid or changed, but never created again. */
  let post: Release | undefined
  /** The draft that went out last */
  let sent: Draft | undefined
  /** Its fields that the server may hold otherwise: changed since, or sent without a clear answer */
  const unclear = new Set<string>()
  const create = makeAmong<Release, Draft>({
    rows: readNewestOwn,
    make: createPost,
    find: readCreated,
    // An earlier draft may have made it.
    isMadeFrom: () => false,
    correct: (made, draft) => changePost(made, draft, unclear),
  })

  const fee = usePaidTranslation((paymentId) => {
    const isOfThis = paymentId === waitingPayment()
    // Where it is unclear, the server last held the opposite.
    if (isOfThis && !sent?.isShelves !== unclear.has('isShelves')) say(texts.paidHidden, 2500)
    else sayDone(feeTexts.paid)
    // Who is being asked publishes with his answer, and leaves then.
    if (isOfThis && !asking) toTheBeginning()
  })
  let knownPayment: number | undefined
  const waitingPayment = () => (knownPayment = dueIn(post, knownPayment))

  const isSettled = useUnsettledPurchase()
  async function save(draft: Draft): Promise<ApiResponse<Release> | undefined> {
    if (post) {
      const found = await readRelease(post.releaseInfoCnId)
      if (found.code !== 0) return found
      post = found.result
    }
    // Who has written both languages himself gives up the translation that he may have paid for.
    const givesUp = submitted.value.cn && submitted.value.mn
    if (post && givesUp && !(await isSettled(post.releaseInfoCnId, post.releaseInfoMnId))) return unasked()
    for (const name of Object.keys(draft) as (keyof Draft)[])
      if (sent && JSON.stringify(sent[name]) !== JSON.stringify(draft[name])) unclear.add(name)
    sent = draft
    const saved = await (post ? changePost(post, draft, unclear) : create(draft))
    post = saved.result ?? post
    if (saved.code === 0) unclear.clear()
    return saved
  }

  /** Whoever has said no is asked again only after he has turned the switch. */
  let staysHidden = false
  watch(isShelves, () => (staysHidden = false))
  let asking = false

  async function askToShelve() {
    if (isShelves.value || staysHidden) return true
    asking = true
    const answer = whileSignedIn(ask(texts.askShelf, general.tips, { yes: pasture.true, no: pasture.false }))
    isShelves.value = await answer.finally(() => (asking = false))
    staysHidden = !isShelves.value
    // Who has left meanwhile publishes nothing.
    await here()
    return true
  }

  const askForFee = (then: () => void) => fee.ask(submitted.value.cn ? feeTexts.withoutMongolian : feeTexts.withoutChinese, then)

  /** Whoever has not seen the price yet sees it before he pays. */
  const confirm = (isPriced: boolean) =>
    send(
      () => {
        const regions = selectRegionList.value.map(({ regionId }) => regionId)
        const [cnInfo, mnInfo] = [content.cn.value, content.mn.value]
        return whileWaiting(save({ categoryId, cnInfo, mnInfo, regions, isShelves: isShelves.value }))
      },
      {
        done() {
          unsaved = false
          const payment = submitted.value.cn && submitted.value.mn ? undefined : waitingPayment()
          const { releaseInfoCnId, releaseInfoMnId } = post!
          const pay = () => fee.pay({ id: payment!, releaseInfoId: submitted.value.cn ? releaseInfoMnId : releaseInfoCnId })
          // Who has left hears there that it is unpaid.
          if (payment) return isPriced || leftUnasked() ? pay() : askForFee(pay)
          say(isShelves.value ? texts.published : texts.publishedHidden)
          leaveSoon(toTheBeginning, 1000)
        },
        failed: cn ? texts.notPublished : undefined,
      },
      askToShelve,
    )

  function toAddress() {
    if (moving.value) return
    say(texts.setYourAddress)
    leaveSoon(() => open('/pages/herdsman/cn/my/address/address', { prePage: 'torelease' }), 1000)
  }

  async function submit() {
    // The Mongolian page goes by what the server says now, and so does the Chinese one before it sends anybody to his address.
    if (!cn || !Number(userInfo.value?.city)) {
      userInfo.value = undefined
      await whileWaiting(loadUser())
      // It does not go out under the question whether he leaves it.
      await leavingAnswered()
      // Who has left meanwhile publishes nothing new, and nothing that he has agreed to lose.
      if (!post || unsaved) await here()
    }
    if (!userInfo.value) return
    if (!Number(userInfo.value.city)) return toAddress()
    if (!selectRegionList.value.length) return say(texts.chooseRegions)
    if (!submitted.value.cn && !submitted.value.mn) return say(texts.oneIsNeeded)
    if (post || (submitted.value.cn && submitted.value.mn)) return confirm(false)
    askForFee(() => confirm(true))
  }

  return { submitted, write, selectRegionList, chooseRegions, isShelves, submit, sending, fee }
}
