import type { Plugin } from 'vite'

const leaves = /el\._isLeaving = true;(\s*const resolve = \(\) => )(finishLeave\(el, done\);[^]*?)!el\._isLeaving\b/

/**
 * What fades out and is shown again before its end still hears that end. Hidden once more by then, it would stay for good: a
 * waiting sign between two messages, over a question that takes no answer. Here each fade-out ends only itself.
 */
export function endFading(): Plugin {
  return {
    name: 'end-fading',
    transform(code, id) {
      if (!id.includes('uni-h5-vue/dist/vue.runtime.esm')) return
      if (!leaves.test(code)) this.error('Vue writes its transitions in another way now')
      return { code: code.replace(leaves, 'const own = el._isLeaving = {};$1el._isLeaving === own && $2el._isLeaving !== own'), map: null }
    },
  }
}
