import { defineStore } from 'pinia'
import { keep, keptText } from '@/common/storage'
import { removeSavedFiles } from '@/platform/files'

/** The files that the app saved on this phone. */
export const useFileDataStore = defineStore('fileDataStore', () => {
  /** What any account of this phone has still to send stays. */
  function clearFileData() {
    const { keys } = uni.getStorageInfoSync()
    const waiting = keys.filter((key) => key.startsWith('uploads')).map(keptText)
    removeSavedFiles((name) => waiting.some((uploads) => uploads.includes(name)))
    keep('fileData', '')
  }

  return { clearFileData }
})
