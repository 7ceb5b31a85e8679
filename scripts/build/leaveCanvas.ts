import type { Plugin } from 'vite'

const begins = /if \(!actions(?=\) \{\s*return;\s*\}\s*if \(actionsWaiting\.value\))/

/**
 * A canvas waits for the pictures that it is to draw, and then goes on with the rest of the drawing. By then its page may have
 * been left, and the framework stops with an error. Here it draws nothing on a canvas that has gone.
 */
export function leaveCanvas(): Plugin {
  return {
    name: 'leave-canvas',
    apply: 'build',
    transform(code, id) {
      if (!id.includes('/uni-h5/dist/') || !code.includes('name: "Canvas"')) return
      if (!begins.test(code)) this.error('the framework draws on its canvas in another way now')
      return { code: code.replace(begins, '$& || !canvasRef.value'), map: null }
    },
  }
}
