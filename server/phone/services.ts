/*
 * Offers as triggers what a phone would do for the app: signing in with WeChat or Apple, and
 * sharing. `phoneOwner` and `phoneRefuses` prepare the state in `world.phones` that the services
 * then read, so they have to run first to have an effect.
 */
import { refuse } from '../answer'
import type { Area, Trigger } from '../area'
import type { PhoneService } from './phones'

/** A service that the app in a browser asks for here, since there is no phone to do it. */
function service(name: PhoneService, does: string, fields: Trigger['fields'], run: Trigger['run'] = () => ({})): Trigger {
  return {
    name,
    does,
    fields,
    run: (given, world) => {
      // A refusal that was set is spent here, so the use after it works again.
      world.phones.use(name)
      return run(given, world)
    },
  }
}

export const phone: Area = {
  triggers: [
    service(
      'identity',
      'signs in with WeChat or Apple on a phone',
      { provider: 'weixin or apple', phone: 'the push client id of the phone' },
      ({ provider, phone }, { phones }) => {
        // Every provider but `apple` is looked up as WeChat.
        const known = provider === 'apple' ? phones.owner?.appleId : phones.owner?.thirdWeixin?.openId
        // Made up from provider and phone if the owner has no such account or there is no owner:
        // `weixin-p1` for the phone p1. The same phone gets the same id each time and so returns
        // to its account.
        const openId = known ?? `${String(provider)}-${String(phone)}`
        // One value under two names, as the WeChat login reads `openId` and the Apple login reads
        // `token`.
        return { openId, token: openId, givenName: phones.owner?.nickname ?? '' }
      },
    ),
    service('share', 'shares something in WeChat', { to: 'chat or moments', picture: 'picture', href: 'link', title: 'its title' }),
    {
      name: 'phoneOwner',
      does: 'says whose WeChat and Apple accounts the phones hold',
      fields: { mobile: 'the user; nobody that is known here without' },
      run: ({ mobile }, { phones, people }) => {
        // An unknown mobile is refused before the assignment, so the former owner stays; no mobile
        // at all clears it.
        phones.owner = mobile ? (people.withMobile(String(mobile)) ?? refuse('no such user')) : undefined
      },
    },
    {
      name: 'phoneRefuses',
      does: 'makes the next use of a phone service fail',
      fields: { service: 'identity or share', reason: 'what the phone says' },
      // Without a reason an empty one is stored, and the next use still fails, because `use`
      // compares with undefined.
      run: ({ service, reason }, { phones }) => phones.refuseNext(String(service), String(reason ?? '')),
    },
  ],
}
