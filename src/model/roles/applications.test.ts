/*
 * Checks what becomes of an application whose first request arrives late, when the user has
 * already sent another with a changed name. Each kind prepares its form in `begin`, while requests
 * still work, and returns a function that applies under a given name. The shared test then loses
 * the answers, applies twice and looks into the server's records: there must be one application,
 * with the name given in `kept`.
 */
import { beforeEach, expect, it } from 'vitest'
import { setToken, type ApiResponse } from '@/common/client/request'
import { $url } from '@/common/config'
import { changedMeanwhile } from '@/common/texts/failures'
import { earlierArrived } from '@/common/texts/leaving'
import { rowsOf, type PropRow } from '@/model/props'
import { testServers } from '../../../server/testClient'
import { applyAgain, qualificationApplyMaker, readQualification } from '../identity/qualifications'
import { identityApplyMaker, readIdentity } from './identities'
import { villageHerdsman } from './roles'
import { villageRole } from './village'

const server = testServers()
/**
 * Kept before any test replaces it; the replacement sends through it, and the test puts it back.
 */
const { request } = uni

beforeEach(async () => {
  $url.url_config = `${server.url()}/api/`
  setToken((await server.as('13800000005')).token)
})

/** The first thing that is sent reaches the server only with the next one, and the answers to both are lost. */
function loseAnswers() {
  const sent: UniApp.RequestOptions[] = []
  function send(options: UniApp.RequestOptions) {
    // Reads pass through uncounted, so the makers can still look for what arrived. From the third
    // write on, writes pass through as well.
    if (options.method === 'GET' || sent.push(options) > 2) return void request(options)
    const lose = () => options.fail?.({ errMsg: '' })
    // The first write is only kept and reported as failed; the server knows nothing of it yet.
    if (sent.length === 1) lose()
    else request({ ...sent[0]!, success: () => void request({ ...options, success: lose, fail: lose }) })
  }
  Object.assign(uni, { request: send })
}

const answers = { text: '巴图', idnumber: '152525199104231277', region: '152526', image: '7' }
const form = (rows: PropRow[], name: string) =>
  rows.map((row) => {
    // The name has blanks around it, so what was written and what the server keeps may differ in
    // them. Other rows are filled by their type, and by nothing where no answer is known.
    const value = row.nameCn === '姓名' ? ` ${name} ` : (answers[row.type as keyof typeof answers] ?? '')
    // A row with options takes the id of its first one, whatever its type.
    return { ...row, value: row.options?.length ? String(row.options[0]!.id) : value }
  })

type Apply = (name: string) => Promise<ApiResponse<unknown>>
interface Kind {
  begin(): Promise<Apply>
  /**
   * What the second try must be told, as a part of the answer. For the village role it is success,
   * and the second name is kept; for the others the first name stays.
   */
  told: object
  /** Whose name the server has in the end */
  kept: string
}

const told = { code: 1, msg: earlierArrived.cn }
const professionId = () => server.world().categories.professions[0]!.id
const kinds: Record<string, Kind> = {
  'a role in a village': {
    async begin() {
      const { send } = villageRole(villageHerdsman)
      return (name) => send({ name, idNumber: answers.idnumber, mobile: '13800000005', regionId: 1525260201 })
    },
    told: { code: 0 },
    kept: '图雅',
  },
  'an identity': {
    async begin() {
      const rows = rowsOf((await readIdentity(30)).result!)
      const apply = identityApplyMaker(30, 'cn', () => {})
      return (name) => apply(form(rows, name))
    },
    told,
    kept: '巴雅尔',
  },
  'a qualification': {
    async begin() {
      const rows = rowsOf((await readQualification(professionId())).result!.props)
      const apply = qualificationApplyMaker(professionId(), () => {})
      return (name) => apply(form(rows, name))
    },
    told,
    kept: '巴雅尔',
  },
  'a qualification that was refused': {
    async begin() {
      const refused = { id: 900, professionId: professionId(), properties: [] }
      const rows = rowsOf((await readQualification(refused.professionId)).result!.props)
      // Puts the earlier application straight into the server's records. `applyAgain` works on
      // that one, so the user must still have a single application in the end.
      server.world().qualificationApplications.push({ ...refused, userId: 5, status: 0, createTime: 1, answers: [] })
      return (name) => applyAgain(refused, form(rows, name))
    },
    told: { msg: changedMeanwhile.cn },
    kept: '巴雅尔',
  },
}

it.each(Object.entries(kinds))(
  'takes an application for %s for sent only where the server has what it says',
  async (_, { begin, told, kept }) => {
    const apply = await begin()
    loseAnswers()
    // The first name fails with no answer at all; the second try then brings both to the server.
    expect((await apply('巴雅尔')).code).toBe(-1)
    expect(await apply('图雅')).toMatchObject(told)
    Object.assign(uni, { request })
    const { villageApplies, identityApplies, qualificationApplications } = server.world()
    // All three kinds are searched together, so an extra application of another kind would be
    // noticed too.
    const own = [...villageApplies, ...identityApplies, ...qualificationApplications].filter(({ userId }) => userId === 5)
    expect(own).toHaveLength(1)
    expect(JSON.stringify(own)).toContain(kept)
  },
)
