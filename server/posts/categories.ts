import type { User } from '../people/people'
import { propertiesOf, type Property } from './categoryForms'
import { industries, type CategoryRow } from './categoryRows'

export interface Category {
  id: number
  industryId: number
  classesId: number
  nameCn: string
  nameMn: string
  fileId?: number
  props: Property[]
}

/** The level between industry and category. */
export interface CategoryClass {
  id: number
  industryId: number
  nameCn: string
  nameMn: string
  categories: Category[]
}

/** What a user must be granted before some categories open. */
export interface Profession {
  id: number
  nameCn: string
  nameMn: string
  categoryId: number
  /** User ids */
  holders: Set<number>
}

export class Categories {
  readonly industries: { id: number; nameCn: string; nameMn: string }[] = []
  readonly classes: CategoryClass[] = []
  readonly professions: Profession[] = []
  /** What the little world's posts are made of. */
  readonly rows = new Map<Category, CategoryRow>()

  get all(): Category[] {
    return [...this.rows.keys()]
  }

  get(id: number): Category | undefined {
    return this.all.find((category) => category.id === id)
  }

  /** Whether the user may post there: some categories want a qualification, all of them a verified person. */
  isOpenTo(user: User, category: Category): boolean {
    const profession = this.professions.find(({ categoryId }) => categoryId === category.id)
    return user.verification?.type === 0 && user.verification.status === 1 && (!profession || profession.holders.has(user.id))
  }
}

/** Industry 1 has the classes 11, 12 and on, class 11 the categories 1101, 1102 and on. */
export function makeCategories(picture: (name: string) => number): Categories {
  const categories = new Categories()
  industries.forEach(({ name: [nameCn, nameMn], classes }, i) => {
    const industryId = i + 1
    categories.industries.push({ id: industryId, nameCn, nameMn })
    classes.forEach(({ name: [nameCn, nameMn], categories: rows }, j) => {
      const classesId = industryId * 10 + j + 1
      const list = rows.map((row, k) => {
        const id = classesId * 100 + k + 1
        const [nameCn, nameMn] = row.name
        const fileId = row.pictures[0] && picture(row.pictures[0])
        const category: Category = {
          id,
          industryId,
          classesId,
          nameCn,
          nameMn,
          ...(fileId && { fileId }),
          props: propertiesOf(row.form, row, id),
        }
        categories.rows.set(category, row)
        if (row.profession) {
          const [nameCn, nameMn] = row.profession
          categories.professions.push({ id: id * 10, nameCn, nameMn, categoryId: id, holders: new Set([4]) })
        }
        return category
      })
      categories.classes.push({ id: classesId, industryId, nameCn, nameMn, categories: list })
    })
  })
  return categories
}
