import { shallowRef, watch, type WatchSource } from 'vue'
import { reported } from '@/common/request'
import { readPublisher, type Publisher } from '@/model/posts/marketDetail'

type Id = number | string | undefined

/** Somebody whom a page names beside what it is about: it goes on without him until he is known. */
export function usePerson(userId: WatchSource<Id>) {
  const person = shallowRef<Publisher>()
  async function find(id: Id) {
    if (id) person.value = (await readPublisher(id).catch(reported))?.result
  }
  watch(userId, find, { immediate: true })
  return person
}
