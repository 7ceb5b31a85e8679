import { say } from './page/messages'
import { general } from './texts/general'

/** Writes a value at once, and reads it back: on phones the framework drops what a full storage refuses, without an error. */
export function write(key: string, value: unknown): boolean {
  try {
    uni.setStorageSync(key, value)
    const kept: unknown = uni.getStorageSync(key)
    return kept === value || JSON.stringify(kept) === JSON.stringify(value)
  } catch {
    return false
  }
}

/** Writes a value at once. A full storage is said and leaves the old value. */
export function keep(key: string, value: unknown): boolean {
  const isKept = write(key, value)
  if (!isKept) say(general.storageFull)
  return isKept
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
