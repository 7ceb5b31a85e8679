import { defineStore } from 'pinia'
import { keep } from '@/common/storage'
import { removeSavedFiles } from '@/platform/files'

/** The files that the app saved on this phone. */
export const useFileDataStore = defineStore('fileDataStore', () => {
  function clearFileData() {
    removeSavedFiles()
    keep('fileData', '')
  }

  return { clearFileData }
})
