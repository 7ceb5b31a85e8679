/*
 * Joins the pasture routes and the records they share into one list of areas, and declares those
 * records on World so that handlers can reach them by name.
 */
import type { Area } from '../area'
import { accounts, makeAccounts, type Accounts } from './accounts'
import { pastures } from './answers'
import { grounds, makeGrounds, type Grounds } from './grounds'
import { joining } from './joining'
import { makePastures, type Pastures } from './pastures'
import { makeReviews, reviews, type PastureReviews } from './reviews'

declare module '../world' {
  interface World {
    pastures: Pastures
    grounds: Grounds
    accounts: Accounts
    pastureReviews: PastureReviews
  }
}

const records: Area['records'] = {
  pastures: ({ nextId, regions, people, files }) => makePastures(nextId, regions, people, files),
  grounds: ({ nextId, files }) => makeGrounds(nextId, files),
  accounts: ({ nextId }) => makeAccounts(nextId),
  // Adding the first reviews writes averages into the pastures, so that record has to exist by
  // then.
  pastureReviews: ({ nextId, pastures, files }) => makeReviews(nextId, pastures, files),
}

export const areas: Area[] = [{ records }, pastures, joining, grounds, accounts, reviews]
