import { parse, type Declaration, type Plugin, type Rule } from 'postcss'

/** True where flex items know no gap. No test asks for that directly: these two came with it, give or take a version. */
const withoutGap = 'not ((contain-intrinsic-size: 1px) or (inset: 0))'

const sides: Record<string, string[]> = { inset: ['top', 'right', 'bottom', 'left'] }
for (const box of ['margin', 'padding'])
  for (const axis of ['inline', 'block']) sides[`${box}-${axis}`] = [`${box}-${axis}-start`, `${box}-${axis}-end`]

/** What a declaration says, parted at the blanks outside brackets. */
const valuesOf = (value: string) => value.match(/(?:[^\s(]|\((?:[^()]|\([^()]*\))*\))+/g) ?? []

function spellOut(short: Declaration) {
  const values = valuesOf(short.value)
  const names = sides[short.prop]
  const valueAt = (place: number) => values[place] ?? (place > 1 ? values[place - 2] : undefined) ?? values[0]
  short.replaceWith(names.map((prop, place) => short.clone({ prop, value: valueAt(place) })))
}

/** Pictures in styles are looked for from the file that these are said to stand in. */
const addAfter = (rule: Rule, css: string) => rule.after(parse(css, { from: rule.source?.input.file }))

type Layout = Record<string, string>

const layoutProps = ['display', 'flex-direction', 'flex-wrap', 'gap']

/** The margins that keep the items of a box apart in place of its gap */
function spaceIn({ display = '', 'flex-direction': direction = 'row', 'flex-wrap': wrap, gap }: Layout) {
  // The items of a box that is none itself (`contents`) still stand beside each other.
  if (!gap || !/flex|contents/.test(display)) return ''
  const [rowGap, columnGap = rowGap] = valuesOf(gap)
  if (wrap === 'wrap') return `:deep(*) { margin-inline-end: ${columnGap}; margin-block-end: ${rowGap} }`
  const [axis, size] = direction.startsWith('column') ? ['block', rowGap] : ['inline', columnGap]
  return `:deep(* + *) { margin-${axis}-${direction.endsWith('reverse') ? 'end' : 'start'}: ${size} }`
}

/** Whether a selector names a kind of what another one names, as `.card.small` of `.card` */
const isKindOf = (kind: string, other: string) => kind.startsWith(other) && /^([.:][^\s>+~]+)?$/.test(kind.slice(other.length))

/** A rule that lays out anew what an earlier one has laid out takes back the margins of that one. */
function spaceItems(rule: Rule, earlier: [selector: string, layout: Layout][]) {
  const set = rule.nodes.flatMap((node) => (node.type === 'decl' && layoutProps.includes(node.prop) ? [[node.prop, node.value]] : []))
  if (!set.length) return
  const layout = Object.fromEntries(set) as Layout
  const spaced = rule.selectors.map((selector) => {
    const before = Object.assign({}, ...earlier.filter(([other]) => isKindOf(selector, other)).map(([, its]) => its)) as Layout
    earlier.push([selector, layout])
    const [old, now] = [spaceIn(before), spaceIn({ ...before, ...layout })]
    if (old === now) return ''
    return (old && `${selector} > ${old.replace(/: [^;}]+/g, ': 0 ')}`) + (now && `${selector} > ${now}`)
  })
  if (spaced.some(Boolean)) addAfter(rule, `@supports ${withoutGap} { ${spaced.join('')} }`)
}

/** Web views without `min()` and `max()` may know no `env()` either: the first value holds, and a screen without round corners. */
function takeFirst({ parent, prop, value }: Declaration) {
  const rule = parent as Rule
  const first = value.replace(/\b(?:min|max)\(([^(),]+),[^()]+\)/g, '$1').replace(/env\([^()]+\)/g, '0px')
  addAfter(rule, `@supports not (width: max(1px, 1px)) { ${rule.selector} { ${prop}: ${first} } }`)
}

/** Lets web views from 2018 on lay the app out as newer ones do: many herders' phones get no other. */
export const oldWebViews: Plugin = {
  postcssPlugin: 'old-web-views',
  Once(root) {
    const laidOut: [string, Layout][] = []
    root.walkRules((rule) => spaceItems(rule, laidOut))
    root.walkDecls((declaration) => {
      if (/\b(min|max|env)\(/.test(declaration.value)) takeFirst(declaration)
      if (declaration.prop in sides) spellOut(declaration)
    })
  },
}
