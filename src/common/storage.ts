import { say } from './page/messages'
import { general } from './texts/general'

/** Writes a value at once. A full storage is said and leaves the old value. */
export function keep(key: string, value: unknown): boolean {
  try {
    uni.setStorageSync(key, value)
    return true
  } catch {
    say(general.storageFull)
    return false
  }
}

/** What was kept under the key, as text; empty when there is nothing. */
export function keptText(key: string): string {
  const value: unknown = uni.getStorageSync(key)
  return typeof value === 'string' || typeof value === 'number' ? String(value) : ''
}

/** The record kept under the key as JSON text or as itself; none when it is missing or broken. */
export function keptRecord<T extends object>(key: string): T | undefined {
  const value: unknown = uni.getStorageSync(key)
  if (typeof value === 'object' && value) return value as T
  if (typeof value !== 'string' || !value) return undefined
  try {
    const parsed: unknown = JSON.parse(value)
    return typeof parsed === 'object' && parsed ? (parsed as T) : undefined
  } catch {
    return undefined
  }
}
