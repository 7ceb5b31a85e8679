import type { Context } from 'hono'
import { Refusal } from './answer'

/** The fields of a request, wherever they travelled: query, form, JSON body or path. */
export async function fieldsOf(context: Context): Promise<Record<string, unknown>> {
  const fields: Record<string, unknown> = { ...context.req.query(), ...(await bodyOf(context)), ...context.req.param() }
  for (const [name, value] of Object.entries(fields)) {
    if (value === 'null' || value === 'undefined') delete fields[name]
  }
  return fields
}

async function bodyOf(context: Context): Promise<Record<string, unknown>> {
  if (context.req.method === 'GET') return {}
  if (context.req.header('content-type')?.startsWith('multipart/form-data')) return context.req.parseBody()
  const text = await context.req.text()
  // Some PUT and DELETE requests name no content type, so the text itself tells what it is.
  if (/^\s*[{[]/.test(text)) {
    try {
      const body: unknown = JSON.parse(text)
      return Array.isArray(body) ? { body } : (body as Record<string, unknown>)
    } catch {
      throw new Refusal('请求数据格式错误')
    }
  }
  return Object.fromEntries(new URLSearchParams(text))
}
