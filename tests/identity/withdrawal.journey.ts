/*
 * Checks that a request granted while its user is being asked whether to withdraw it is not
 * withdrawn after all. Each entry of `waiting` puts one kind of request into the world and tells
 * the page that shows it, the words of the withdrawal, the trigger that grants it and the status
 * it then has. One loop turns the entries into tests with the same steps.
 */
import { identities } from '../../server/roles/identities'
import type { World } from '../../server/world'
import { expect, local, sayYes, test } from '../journey'

const [mobile, userId] = ['13800000005', 5]
const own = '/pages/herdsman/cn/my'
/**
 * Such pages get their row as JSON in the query; encoding it keeps its quotes and braces from
 * breaking the address.
 */
const opened = (page: string, item: object) => `${own}/${page}?item=${encodeURIComponent(JSON.stringify(item))}`

const waiting = {
  verification: {
    make({ people }: World) {
      people.get(userId)!.verification = { id: 900, type: 1, status: 0, companyAuthEntity: {} }
      // `status` looks the record up when it is called, so it gives undefined if the request was
      // removed.
      return { page: `${own}/Realname/realName`, status: () => people.get(userId)!.verification?.status }
    },
    ask: '撤回申请',
    grant: 'reviewVerification',
    granted: 1,
  },
  role: {
    make({ identityApplies }: World) {
      const identity = identities[1]!
      identityApplies.push({ id: 900, userId, identity, status: 0, answers: [] })
      const row = { id: 900, roleId: identity.roleId, roleName: identity.nameCn, status: 0 }
      return { page: opened('myRole/ViewApplication', row), status: () => identityApplies.find(({ id }) => id === 900)?.status }
    },
    ask: '撤回申请',
    grant: 'reviewRole',
    granted: 1,
  },
  'place in a village': {
    make({ villageApplies }: World) {
      const applicant = { name: '浩道', idNumber: '152525199104231277', mobile, regionId: 1525260201 }
      // A waiting request has status 1 here and 2 once granted; for roles and verifications the
      // two are 0 and 1.
      villageApplies.push({ id: 900, userId, roleId: 9, status: 1, ...applicant })
      return {
        page: `${own}/myRole/fillherdsman?id=900&type=Modify&status=1`,
        status: () => villageApplies.find(({ id }) => id === 900)?.status,
      }
    },
    ask: '撤销',
    grant: 'reviewRole',
    granted: 2,
  },
  qualification: {
    make({ qualificationApplications: applications, categories }: World) {
      const professionId = categories.professions[0]!.id
      applications.push({ id: 900, userId, professionId, status: 1, createTime: Date.now(), answers: [] })
      const row = { professionId, applyId: 900, applyStatus: 1 }
      return { page: opened('myQualifications/squalification', row), status: () => applications.find(({ id }) => id === 900)?.status }
    },
    ask: '撤销申请',
    grant: 'reviewQualification',
    granted: 2,
  },
}

for (const [what, { make, ask, grant, granted }] of Object.entries(waiting)) {
  test(`a ${what} that was granted while its user was asked whether he withdraws stays his`, async ({ visit, world }) => {
    const { page: route, status } = make(world.local.world)
    const page = await visit(route, { as: mobile })
    await page.getByText(ask, { exact: true }).click()
    // The question has to be open before the grant: only then does his yes rest on a state that is
    // out of date.
    await expect(page.locator('.uni-modal:visible')).toBeVisible()
    await local(world, grant, { mobile })
    await sayYes(page)
    await expect(page.getByText('内容已变更，请确认后再提交')).toBeVisible()
    expect(status()).toBe(granted)
  })
}
