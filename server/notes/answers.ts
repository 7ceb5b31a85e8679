/*
 * Serves the diary: listing, reading, writing, changing and deleting notes in the world's shared
 * array. Every route works on the caller's own notes, and the list shows only those in the
 * language of the call.
 */
import { pageOf } from '../answer'
import type { Area } from '../area'
import type { Call } from '../call'
import type { Note } from './notes'

/** What the user wrote; older pages send the pictures as plain ids. */
function written(call: Call): Pick<Note, 'language' | 'title' | 'content' | 'voiceFileId' | 'noteFileEntityList'> {
  const pictures = call.list<{ fileId: number | string }>('noteFileEntityList').map(({ fileId }) => fileId)
  return {
    language: call.language,
    title: call.text('title'),
    content: call.text('content'),
    voiceFileId: call.number('voiceFileId') ?? 0,
    noteFileEntityList: [...pictures, ...call.list('ids')].map((fileId) => ({ fileId: Number(fileId) })),
  }
}

function ownNote(call: Call): Note {
  // Somebody else's note gets the same answer as one that does not exist.
  const note = call.world.notes.find(({ id, userId }) => id === call.number('id') && userId === call.user.id)
  if (!note) throw call.missing('日记不存在', 'ᠲᠤᠰ ᠡᠳᠦᠷ ᠦᠨ ᠲᠡᠮᠳᠡᠭᠯᠡᠯ ᠦᠭᠡᠢ')
  return note
}

/** The diary. */
export const notes: Area = {
  main(routes, { notes, nextId }) {
    routes.get('note/note', (call) => {
      const own = notes.filter(({ userId, language }) => userId === call.user.id && language === call.language)
      // The filter has made a new array, so reversing it leaves the shared one oldest first.
      return pageOf(own.reverse(), call)
    })
    routes.get('note/note/:id', ownNote)
    routes.post('note/note', (call) => {
      notes.push({ id: nextId(), userId: call.user.id, createTime: Date.now(), ...written(call) })
    })
    routes.put('note/note/:id', (call) => {
      // Id, owner and creation time stay; the language becomes that of this call, and a voice file
      // not sent becomes 0.
      Object.assign(ownNote(call), written(call))
    })
    routes.delete('note/note/:id', (call) => {
      // A note that is not found throws before the splice, which would otherwise get -1 and remove
      // the last note.
      notes.splice(notes.indexOf(ownNote(call)), 1)
    })
  },
}
