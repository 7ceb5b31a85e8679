import postcss from 'postcss'
import { expect, test } from 'vitest'
import { oldWebViews } from '../../scripts/build/oldWebViews'

const row = '.box { display: flex; gap: 8px }'

/** The margins that each selector's items get where a flex box knows no gap */
async function marginsFor(css: string) {
  const { root } = await postcss([oldWebViews]).process(css, { from: undefined })
  const margins: string[] = []
  root.walkAtRules('supports', (rule) =>
    rule.walkDecls(({ parent, prop, value }) => void margins.push(`${(parent as postcss.Rule).selector} ${prop} ${value}`)),
  )
  return margins
}

// A later rule for the same box has to take the row's margin back: the column sets
// `margin-inline-start` to 0 before it gets 8px on `margin-block-start`. `.box .grid` and `.boxes`
// are other elements, and add nothing.
test.each([
  ['a row', row, ['.box > :deep(* + *) margin-inline-start 8px']],
  [
    'a kind of it that is a grid',
    `${row} .box.grid { display: grid }`,
    ['.box > :deep(* + *) margin-inline-start 8px', '.box.grid > :deep(* + *) margin-inline-start 0'],
  ],
  [
    'a kind of it that runs down',
    `${row} .box.down { flex-direction: column }`,
    [
      '.box > :deep(* + *) margin-inline-start 8px',
      '.box.down > :deep(* + *) margin-inline-start 0',
      '.box.down > :deep(* + *) margin-block-start 8px',
    ],
  ],
  [
    'what is inside of it, or has a longer name',
    `${row} .box .grid, .boxes { display: grid }`,
    ['.box > :deep(* + *) margin-inline-start 8px'],
  ],
])('old web views keep the items apart in %s', async (_what, css, margins) => {
  expect(await marginsFor(css)).toEqual(margins)
})
