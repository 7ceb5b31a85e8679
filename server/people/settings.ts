/*
 * Keeps the push switch on the user, collects feedback in the world and ties the client id of a
 * phone to its user through `world.push`. The triggers act on the same world: they publish an app
 * version, send a push message or end sign-ins. `world.newestApp` is shared between the two sides,
 * as the trigger changes it in place and the open route answers with it.
 */
import { refuse } from '../answer'
import type { Area } from '../area'

export interface Feedback {
  userId: number
  title: string
  content: string
  score?: number
  /**
   * Taken from the call and not from a field that the user fills in.
   */
  language: 0 | 1
}

/** Settings, feedback, push registration and the newest version of the app. */
export const settings: Area = {
  main(routes, world) {
    routes.get('user/usersetting/user', (call) => ({ openPush: call.user.openPush }))
    routes.put('user/usersetting/user', (call) => {
      // Whatever is not 1 is stored as 0, so a 2 switches push off and the field holds no third
      // value.
      call.user.openPush = call.needNumber('openPush') === 1 ? 1 : 0
    })

    routes.post('complaint/feedback', (call) => {
      const content = call.need('content')
      const score = call.number('score')
      // A score may be left out, but 0, 6 and 4.5 are refused, and nothing is stored then.
      if (score !== undefined && ![1, 2, 3, 4, 5].includes(score)) refuse('评分须为1至5')
      world.feedback.push({ userId: call.user.id, title: call.text('title'), content, score, language: call.language })
    })

    // An empty client id registers nothing and leaves an earlier one of this user in place.
    routes.post('notice/pushclient', (call) => world.push.register(call.user.id, call.text('clientId')))
    routes.delete('notice/pushclient', (call) => {
      world.push.forget(call.user.id)
      // For a cancelled user this request also ends the sign-ins, after which none of their tokens
      // is found any more.
      if (call.user.cancelled) world.sessions.end(call.user)
    })

    routes.open.get('config/appversion/:name/last', () => world.newestApp)
  },
  triggers: [
    {
      name: 'appversion',
      does: 'publishes a newer Android version of the app',
      fields: { androidVersion: 'version code', updateContent: 'what is new' },
      run: (fields, world) => {
        // Without a version the next one is taken: 41 becomes 42.
        const androidVersion = Number(fields.androidVersion ?? world.newestApp.androidVersion + 1)
        // What the package holds only a phone could tell.
        const { id: fileId } = world.files.upload('app', 'lanxi.apk', 'application/octet-stream', new Uint8Array(1 << 20))
        // Changes the object instead of replacing it, so whoever holds `newestApp` sees the new
        // version. The upload has to come first, since its id goes in here.
        Object.assign(world.newestApp, { androidVersion, updateContent: String(fields.updateContent ?? ''), fileId })
        return world.newestApp
      },
    },
    {
      name: 'push',
      does: 'sends a push message to the phone of a user',
      fields: {
        mobile: 'the user',
        type: 'ranchApply, publish or order',
        title: 'title of the notification',
        message: 'text of the notification',
      },
      run: (fields, world) => {
        const user = world.people.withMobile(String(fields.mobile)) ?? refuse('no such user')
        // `Push.send` drops the message silently if the user has switched push off or no phone
        // listens under their client id.
        world.push.send(user, { type: String(fields.type), title: String(fields.title), message: String(fields.message) })
      },
    },
    {
      name: 'endSignIn',
      does: 'ends every sign-in of a user, as after a long time',
      fields: { mobile: 'the user' },
      run: (fields, world) => world.sessions.end(world.people.withMobile(String(fields.mobile)) ?? refuse('no such user')),
    },
  ],
}
