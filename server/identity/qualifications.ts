/*
 * Keeps the applications for qualifications and, apart from them, the set of holders that each
 * profession has. An application waits with status 1 until a trigger decides it, and a grant adds
 * the user to the holders. A refused one can be corrected, which sends it back to wait.
 * Applications are appended as they come, so the last one of a user for a profession is the one
 * that counts.
 */
import { missing, refuse } from '../answer'
import type { Area } from '../area'
import type { Call } from '../call'
import { day } from '../common/time'
import type { Profession } from '../posts/categories'
import type { World } from '../world'
import { formOf } from './qualificationForm'

interface Answer {
  propertyId: number
  value: string | number
}

/** What a user sent to be granted a qualification. `status` 0 refused, 1 under review, 2 granted. */
export interface Application {
  id: number
  userId: number
  professionId: number
  status: 0 | 1 | 2
  createTime: number
  /**
   * When it was last decided; sending a refused application again leaves this as it is.
   */
  auditTime?: number
  reason?: string
  answers: Answer[]
}

/** Who holds a qualification when the world begins has asked for it before. */
export const makeApplications = ({ categories, nextId }: World): Application[] =>
  categories.professions.flatMap(({ id: professionId, holders }) =>
    [...holders].map((userId) => ({
      id: nextId(),
      userId,
      professionId,
      status: 2 as const,
      createTime: Date.now() - 200 * day,
      answers: [],
    })),
  )

const professionOf = ({ categories }: World, id: number): Profession =>
  categories.professions.find((one) => one.id === id) ?? missing('资质不存在')

/**
 * Refuses with a reason and grants without. The test is for undefined, so an empty text is a
 * reason too. The profession is looked up first, so that an unknown one throws before the
 * application is touched.
 */
function decide(world: World, application: Application, reason?: string) {
  const { holders } = professionOf(world, application.professionId)
  Object.assign(application, { status: reason === undefined ? 2 : 0, reason, auditTime: Date.now() })
  if (reason === undefined) holders.add(application.userId)
}

/**
 * filter makes a new array, so pop takes nothing out of the world's list. Undefined when the user
 * never applied.
 */
const lastOf = ({ qualificationApplications: applications }: World, userId: number, professionId: number) =>
  applications.filter((one) => one.userId === userId && one.professionId === professionId).pop()

/**
 * Another user's application gets the same answer as an id that does not exist.
 */
function own(call: Call): Application {
  const found = call.world.qualificationApplications.find(({ id, userId }) => id === call.number('id') && userId === call.user.id)
  if (!found) throw call.missing('申请不存在', 'ᠲᠤᠰ ᠭᠤᠶᠤᠴᠢᠯᠠᠯᠲᠠ ᠦᠭᠡᠢ')
  return found
}

/** The answers of a form, complete as its qualification wants them. */
function answersTo(call: Call, professionId: number): Answer[] {
  const answers = call.list<Answer>('list')
  // An empty text and the number 0 count as not filled in; the text '0' counts as filled.
  const filled = new Set(answers.filter(({ value }) => value).map(({ propertyId }) => propertyId))
  // For qualification 3 the fields 306 (age) and 308 (remark) may stay empty, the other six may
  // not. An answer with an unknown propertyId helps nothing here, but is kept.
  const missing = formOf(professionId).some(({ id, isRequired }) => isRequired && !filled.has(id))
  if (missing) throw call.refusal('请填写完整', 'ᠪᠦᠷᠢᠨ ᠪᠥᠭᠯᠡᠭᠡᠷᠡᠢ！')
  return answers
}

/** What some categories ask of those who publish there. */
export const qualifications: Area = {
  main(routes, world) {
    const { qualificationApplications: applications, categories, nextId } = world

    routes.get('category/category/profession', (call) => ({
      list: categories.professions.map(({ id, nameCn, nameMn, categoryId }) => {
        const category = categories.get(categoryId)
        // Someone who never applied has all three undefined, which tells him apart from a refused
        // one with applyStatus 0.
        const { status: applyStatus, id: applyId, createTime } = lastOf(world, call.user.id, id) ?? {}
        const names = { professionNameCn: nameCn, professionNameMn: nameMn }
        return {
          professionId: id,
          ...names,
          categoryNameCn: category?.nameCn,
          categoryNameMn: category?.nameMn,
          applyStatus,
          applyId,
          createTime,
        }
      }),
    }))
    routes.get('category/category/real', () => {
      // A category that a profession names is closed to those without the qualification; the list
      // holds the others.
      const closed = new Set(categories.professions.map(({ categoryId }) => categoryId))
      const open = categories.all.filter(({ id }) => !closed.has(id))
      return { list: open.map(({ nameCn, nameMn }) => ({ categoryNameCn: nameCn, categoryNameMn: nameMn })) }
    })

    routes.get('profession/profession/user/:id', (call) => {
      const { id, nameCn } = professionOf(world, call.needNumber('id'))
      return { descriptionCn: nameCn, props: formOf(id) }
    })
    routes.get('profession/professionapply/:id/user/', (call) => {
      // The answers leave the record here and come back as the value of each field, or '' where
      // there is none, as with the holders from the beginning, whose answers are empty.
      const { answers, ...application } = own(call)
      const properties = formOf(application.professionId).map(({ options: _, ...property }) => ({
        ...property,
        propertyId: property.id,
        value: answers.find(({ propertyId }) => propertyId === property.id)?.value ?? '',
      }))
      return { ...application, properties }
    })

    routes.post('profession/professionapply/', (call) => {
      const { id: professionId } = professionOf(world, call.needNumber('professionId'))
      const last = lastOf(world, call.user.id, professionId)
      // Only 0 is falsy: after a refusal, or with no application yet, a new one may be sent; 1 and
      // 2 stop it.
      if (last?.status) throw call.refusal('您已申请该资质', 'ᠲᠠ ᠡᠨᠡ ᠡᠷᠬᠡ ᠪᠣᠯᠤᠮᠵᠢ ᠶᠢ ᠨᠢᠭᠡᠨᠲᠡ ᠭᠤᠶᠤᠴᠢᠯᠠᠭᠰᠠᠨ')
      const answers = answersTo(call, professionId)
      applications.push({ id: nextId(), userId: call.user.id, professionId, status: 1, createTime: Date.now(), answers })
    })
    routes.put('profession/professionapply/:id', (call) => {
      const application = own(call)
      if (application.status) throw call.refusal('该申请无法修改', 'ᠡᠨᠡ ᠭᠤᠶᠤᠴᠢᠯᠠᠯᠲᠠ ᠶᠢ ᠵᠠᠰᠠᠵᠤ ᠪᠣᠯᠬᠤ ᠦᠭᠡᠢ')
      // answersTo runs before anything is assigned, so an incomplete form leaves the refusal and
      // its reason in place.
      Object.assign(application, { answers: answersTo(call, application.professionId), status: 1, reason: undefined })
    })
    routes.delete('profession/professionapply/:id', (call) => {
      const application = own(call)
      // The holders are a record of their own and would outlast the application. Deleting a user
      // who is not among them does nothing.
      professionOf(world, application.professionId).holders.delete(call.user.id)
      // Cut out in place, because the world and these routes share this one array. The index is
      // found for sure, as own() took the application from the same array.
      applications.splice(applications.indexOf(application), 1)
    })
  },
  triggers: [
    {
      name: 'reviewQualification',
      does: 'has a reviewer decide on all qualifications that a user asks for',
      fields: { mobile: 'the user', reason: 'why he refuses; he grants them without' },
      // One call decides everything that waits for this user, in the same way and with the same
      // reason. Applications already granted or refused stay as they are.
      run: ({ mobile, reason }, world) => {
        const user = world.people.withMobile(String(mobile)) ?? refuse('no such user')
        const waiting = world.qualificationApplications.filter(({ userId, status }) => userId === user.id && status === 1)
        if (!waiting.length) refuse('this user waits for none')
        for (const application of waiting) decide(world, application, reason === undefined ? undefined : String(reason))
      },
    },
    {
      name: 'qualify',
      does: 'grants a user the qualification that a category asks for',
      fields: { mobile: 'the user', categoryId: 'the category' },
      run: ({ mobile, categoryId }, world) => {
        const user = world.people.withMobile(String(mobile)) ?? refuse('no such user')
        const profession = world.categories.professions.find((one) => one.categoryId === Number(categoryId))
        const { id: professionId } = profession ?? refuse('this category asks for no qualification')
        // The user need not have applied: an application is made and granted at once, so that his
        // list shows status 2 and not merely a holder without one. It is 1 only until decide()
        // runs.
        const made = { id: world.nextId(), userId: user.id, professionId, status: 1 as const, createTime: Date.now(), answers: [] }
        world.qualificationApplications.push(made)
        decide(world, made)
      },
    },
  ],
}
