import { $api, type ApiResponse } from '@/common/client/request'
import type { Property } from '../props'

/** What every post belongs to, and what people browse by. */
export interface Category {
  id: number
  industryId: number
  classesId: number
  nameCn: string
  nameMn: string
  /** Its icon */
  fileId?: number
}

export interface CategoryClass {
  id: number
  nameCn: string
  nameMn: string
  categories: Category[]
}

/** The categories that the feed offers this user first. */
export const readQuickCategories = () => $api.GET<Category[]>('category/usercategory')

export const readClasses = (industryId: number) => $api.GET<CategoryClass[]>('category/category', { industryId })

/** The classes of the first industry: all of them, or those in which this user may post. */
export async function readCategoryClasses(forPosting = false): Promise<ApiResponse<CategoryClass[]>> {
  const { result: industries, ...answer } = await $api.GET<{ id: number }[]>('category/industry')
  const industryId = industries?.[0]?.id
  if (!industryId) return { ...answer, result: [] }
  return forPosting ? $api.GET('category/category/user') : readClasses(industryId)
}

export const readCategory = (id: number) => $api.GET<Category & { props?: Property[] }>(`category/category/${id}`)
