import type { Plugin } from 'vite'

const comesBack = /onLeaveCancelled\(el\) \{\s*finishLeave\(el\);/

/**
 * What fades out and is shown again before its end still hears that end. Hidden once more by then, it would stay for good: a
 * waiting sign between two messages, over a question that takes no answer. Here who comes back waits for that end no longer.
 */
export function endFading(): Plugin {
  return {
    name: 'end-fading',
    apply: 'build',
    transform(code, id) {
      if (!id.includes('uni-h5-vue/dist/vue.runtime.esm')) return
      if (!comesBack.test(code)) this.error('Vue writes its transitions in another way now')
      return { code: code.replace(comesBack, '$& el._endId = 0;'), map: null }
    },
  }
}
