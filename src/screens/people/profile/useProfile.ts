/*
 * Edits the user's nickname and picture. Changes gather in edited, on top of the record from the
 * server, and only they are sent on saving. After a successful save the new values are remembered
 * for the rest of the app and the page is left.
 */
import { computed, ref } from 'vue'
import { uploadFile } from '@/common/client/upload'
import { useForm } from '@/common/forms/useForm'
import { useSending } from '@/common/forms/useSending'
import { usePage } from '@/common/page/usePage'
import { hasFailed } from '@/common/records/useRecord'
import { withReason } from '@/common/texts/fill'
import { general } from '@/common/texts/general'
import { useFace } from '@/components/person/useFace'
import { account, useRemember, type Account, type Profile } from '@/model/people/account'
import { useUserinfoStore } from '@/store/userinfoStore'
import { useOwnAccount } from '../signIn/useOwnAccount'
import { texts } from './texts'

/** The user's profile: what the server has, under what he has changed and not saved yet. */
export function useProfile() {
  const { leaveSoon, say, whileWaiting } = usePage()
  const users = useUserinfoStore()
  const remember = useRemember()
  const { record, state, load } = useOwnAccount()
  const edited = ref<Partial<Profile>>({})
  // Until the record arrives, the stored user info is shown in its place. Edited values win over
  // both.
  const profile = computed<Account>(() => ({ ...(record.value ?? users.userInfo), ...edited.value }))
  const nickname = computed({
    get: () => profile.value.nickname ?? '',
    set: (name) => (edited.value = { ...edited.value, nickname: name }),
  })

  const picture = useFace(() => profile.value)

  const { send } = useSending()

  /** Sends a new picture ahead. It is the user's only once the profile is saved. */
  async function upload(path: string) {
    await send(() => whileWaiting(uploadFile('image', path)), {
      done({ id }) {
        edited.value = { ...edited.value, headimage: id }
        say(texts.uploaded)
      },
      failed: withReason(texts.notUploaded),
    })
  }

  /** Saves only over a record that has been seen. */
  function whatIsWrong() {
    // A failed read is started again by the attempt to save. That attempt is still turned down,
    // and the user can submit once the record is there.
    if (!record.value && hasFailed(state.value)) void load()
    return !record.value && general.loading
  }

  // Limits what is remembered to these three fields, so the rest of the merged profile isn't
  // passed on.
  const shown = ({ nickname, mobile, headimage }: Account) => ({ nickname, mobile, headimage })
  const { begin, submit } = useForm({
    written() {
      const { nickname, headimage } = { ...record.value, ...edited.value }
      // Gives whether each field differs from the record, not its value. The arrival of the record
      // therefore doesn't count as a change: without edits it is [false, false] before and after.
      // A new nickname alone gives [true, false], and typing the old one again returns to [false,
      // false].
      return [nickname !== record.value?.nickname, headimage !== record.value?.headimage]
    },
    wrong: whatIsWrong,
    send: () => account.save(edited.value),
    done() {
      remember(shown(profile.value))
      say(texts.saved)
      leaveSoon()
    },
    failed: withReason(texts.notSaved),
    repeatable: true,
    savesChanges: true,
  })
  begin()

  return { record, profile, nickname, picture, state, load, upload, submit }
}
