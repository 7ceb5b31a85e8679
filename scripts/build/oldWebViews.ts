import type { Declaration, Plugin, Rule } from 'postcss'

/** True where flex items know no gap. No test asks for that directly: these two came with it, give or take a version. */
const withoutGap = 'not ((contain-intrinsic-size: 1px) or (inset: 0))'

const sides: Record<string, string[]> = { inset: ['top', 'right', 'bottom', 'left'] }
for (const box of ['margin', 'padding'])
  for (const axis of ['inline', 'block']) sides[`${box}-${axis}`] = [`${box}-${axis}-start`, `${box}-${axis}-end`]

/** The values of a declaration, parted at the blanks outside brackets. */
const valuesOf = ({ value }: Declaration) => value.match(/(?:[^\s(]|\((?:[^()]|\([^()]*\))*\))+/g) ?? []

function spellOut(short: Declaration) {
  const values = valuesOf(short)
  const names = sides[short.prop]
  const valueAt = (place: number) => values[place] ?? (place > 1 ? values[place - 2] : undefined) ?? values[0]
  short.replaceWith(names.map((prop, place) => short.clone({ prop, value: valueAt(place) })))
}

function spaceItems(rule: Rule, gap: Declaration) {
  const value = (prop: string) => rule.nodes.find((node): node is Declaration => node.type === 'decl' && node.prop === prop)?.value
  if (!value('display')?.includes('flex')) return
  const [rowGap, columnGap = rowGap] = valuesOf(gap)
  const across = value('flex-direction')?.startsWith('column')
  const wraps = value('flex-wrap') === 'wrap'
  const items = rule.selectors.map((selector) => `${selector} > ${wraps ? ':deep(*)' : ':deep(* + *)'}`).join()
  const margins = wraps
    ? `margin-inline-end: ${columnGap}; margin-block-end: ${rowGap}`
    : `margin-${across ? 'block' : 'inline'}-start: ${across ? rowGap : columnGap}`
  rule.after(`@supports ${withoutGap} { ${items} { ${margins} } }`)
}

/** Web views without `min()` and `max()` may know no `env()` either: the first value holds, and a screen without round corners. */
function takeFirst({ parent, prop, value }: Declaration) {
  const first = value.replace(/\b(?:min|max)\(([^(),]+),[^()]+\)/g, '$1').replace(/env\([^()]+\)/g, '0px')
  parent!.after(`@supports not (width: max(1px, 1px)) { ${(parent as Rule).selector} { ${prop}: ${first} } }`)
}

/** Lets web views from 2018 on lay the app out as newer ones do: many herders' phones get no other. */
export const oldWebViews: Plugin = {
  postcssPlugin: 'old-web-views',
  Once(root) {
    root.walkDecls((declaration) => {
      if (/\b(min|max|env)\(/.test(declaration.value)) takeFirst(declaration)
      if (declaration.prop in sides) spellOut(declaration)
      else if (declaration.prop === 'gap' && declaration.parent?.type === 'rule') spaceItems(declaration.parent as Rule, declaration)
    })
  },
}
