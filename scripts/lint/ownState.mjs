/*
 * Reports scoped styles whose selectors depend on a class further out. The rule finds the style
 * blocks in the text of a Vue file, has postcss split them into selectors and tests each with a
 * pattern. Style files that a block imports are read from disk and tested too.
 */
import { readFileSync } from 'node:fs'
import { dirname, resolve } from 'node:path'
import postcss from 'postcss'

const right = 'put the state on the element itself, as `.field.turned`'

/** `.turned .field` in a scoped style also meets a `.turned` of any other widget around this one. */
function leansOnAncestor(selector) {
  // What follows `:deep(` is meant for other widgets and does not count.
  const [scoped] = selector.split(':deep(')
  const parts = scoped
    .replace(/\([^)]*\)/g, '')
    .replace(/\s*[+~]\s*/g, '+')
    .trim()
  // Finds a class with a space or `>` and something more after it: `.turned .field` and `.list >
  // .item` fit. `.field.turned` does not, nor does `.a + .b`, whose spaces are gone by now.
  return /\.[\w-]+\S*(\s+|\s*>\s*)\S/.test(parts)
}

function faultsOf(css, from) {
  const found = []
  postcss.parse(css, { from }).walkRules((rule) => {
    for (const selector of rule.selectors) if (leansOnAncestor(selector)) found.push({ selector, at: rule.source.start.offset })
  })
  return found
}

/** Scoped styles mark only the last element of a selector as the widget's own. */
const ownState = {
  meta: { type: 'problem', schema: [], messages: { ancestor: `"{{selector}}" leans on an element around it: ${right}.` } },
  create: (context) => ({
    Program() {
      const { filename, sourceCode } = context
      for (const style of sourceCode.text.matchAll(/<style scoped>([^]*?)<\/style>/g)) {
        // postcss counts from the start of the block, ESLint from that of the file; `start`
        // bridges the two.
        const start = style.index + '<style scoped>'.length
        const tell = (selector, at) =>
          context.report({ loc: sourceCode.getLocFromIndex(start + at), messageId: 'ancestor', data: { selector } })
        for (const { selector, at } of faultsOf(style[1], filename)) tell(selector, at)
        for (const shared of style[1].matchAll(/@import '(\..+?)'/g)) {
          const file = resolve(dirname(filename), shared[1])
          for (const { selector } of faultsOf(readFileSync(file, 'utf8'), file)) tell(selector, shared.index)
        }
      }
    },
  }),
}

export default { files: ['src/**/*.vue'], plugins: { style: { rules: { 'own-state': ownState } } }, rules: { 'style/own-state': 'error' } }
