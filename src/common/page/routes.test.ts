/*
 * Holds pages.json against the files and addresses that depend on it. The list of routes is built
 * once, and most tests here walk through it: the page type is compared as text, and the doors and
 * their screens are read from `src` and searched with patterns, not compiled. The paths start at
 * the working directory, so the tests have to run from the project's root. The last two tests call
 * the address functions themselves.
 */
import { readFileSync } from 'node:fs'
import { expect, it } from 'vitest'
import pages from '@/pages.json'
import type { Route } from './route'
import { inLanguage, PageQuery, routeTo } from './routes'
import type { ValueName } from './values'

const routes = pages.pages.map(({ path }) => `/${path}` as const)

// `npx vitest run -u routes` writes the type anew after a change of pages.json.
it('knows every page by its type', async () => {
  // The whole text is compared, so the order of pages.json, the quotes and the newline at the end
  // count too.
  const type = `/** Every page of pages.json, from which this file is written. */\nexport type Route =\n${routes.map((route) => `  | '${route}'`).join('\n')}\n`
  await expect(type).toMatchFileSnapshot('./route.ts')
})

it('has a door for every page, small and in the language of its address', () => {
  const doors = routes.filter((route) => route.startsWith('/pages/'))
  const wrong = doors.flatMap((route) => {
    const door = readFileSync(`src${route}.vue`, 'utf8')
    const lang = door.match(/lang="(cn|mn)"/)?.[1]
    const own = route.match(/\/(cn|mn)\//)?.[1]
    // Splitting counts the piece after a closing newline, so a door may have twelve lines and that
    // newline.
    if (door.split('\n').length > 13) return `${route} is no door`
    // A door without a fixed language, or an address without a language folder, has nothing to
    // contradict and passes.
    return lang && own && lang !== own ? `${route} speaks ${lang}` : []
  })
  expect(wrong).toEqual([])
})

/** Screens that Mongolian readers are never led to. */
const chineseOnly =
  /\/(samples\/.*|AddPost|AddToEvaluation|Category(Add|Chooser)|HerdInfo|Manager(Messages|Tabs)|MomentList|ShowNote|Trace(List|Preview)|Try\w+)\.vue/

it('has a Mongolian page for every screen with a Chinese one', () => {
  const doors = routes.filter((route) => route.startsWith('/pages/')).map((route) => readFileSync(`src${route}.vue`, 'utf8'))
  // A door of another language, or one that names no screen, adds nothing to the list.
  const screensIn = (lang: string) => doors.flatMap((door) => (door.includes(`lang="${lang}"`) && /screens\/.*\.vue/.exec(door)?.[0]) || [])
  const mongolian = new Set(screensIn('mn'))
  expect(screensIn('cn').filter((screen) => !mongolian.has(screen) && !chineseOnly.test(screen))).toEqual([])
})

it('has a title bar with room for the buttons of each Chinese screen', () => {
  const hidden = pages.pages.flatMap(({ path, style }) => {
    const { navigationStyle, 'app-plus': own } = style as { navigationStyle?: string; 'app-plus'?: { titleNView?: { buttons?: [] } } }
    if (!path.startsWith('pages/') || navigationStyle === 'custom' || own?.titleNView?.buttons) return []
    // `[^]*` also crosses line ends, since the import and the language stand on different lines.
    // Without a match `lang` stays undefined and the page is passed over below.
    const [, screen = '', lang] = /from '@\/(.*\.vue)'[^]*lang="(cn|mn)"/.exec(readFileSync(`src/${path}.vue`, 'utf8')) ?? []
    if (lang !== 'cn' || screen.startsWith('screens/samples/')) return []
    const template = readFileSync(`src/${screen}`, 'utf8')
    const shows = /<Sheet\b/.test(template) && !template.includes('#head') && /<template(?! v-if="!cn") [^>]*#actions/.test(template)
    return shows ? `${path} needs "navigationStyle": "custom", or nobody sees the #actions of ${screen}` : []
  })
  expect(hidden).toEqual([])
})

it.each([
  ['/pages/herdsman/cn/home/detail', '/pages/herdsman/mn/home/detail'],
  ['/pages/msg/chat', '/pages/msg/mn/chat'],
  ['/pages/herdsman/cn/post/release', '/pages/herdsman/mn/post/torelease'],
  ['/pages/herdsman/cn/my/systemSettings/connectUs', '/pages/herdsman/cn/my/systemSettings/connectUs'],
  ['/pages/login/cn/userAgreement', '/pages/login/cn/userAgreement'],
  ['/pages/index/index', '/pages/index/index'],
] as const)('finds the Mongolian twin of %s', (route, twin) => {
  // A row that repeats its route expects the fallback: Mongolian readers get the Chinese page
  // itself.
  expect([inLanguage(route, 'cn'), inLanguage(route, 'mn')]).toEqual([route, twin])
})

it.each<[Route, ValueName, { cn: string; mn: string }]>([
  ['/pages/herdsman/cn/home/classify', 'prePage', { cn: 'type', mn: 'prePage' }],
  ['/pages/herdsman/cn/post/footprint', 'releaseInfoId', { cn: 'releaseInfoId', mn: 'id' }],
  ['/pages/pasture/cn/My/letter', 'item', { cn: 'item', mn: 'member' }],
  ['/pages/pasture/cn/Raise/implement', 'lifeDataId', { cn: 'id', mn: 'lifeDataId' }],
  ['/pages/pasture/cn/MyAnimal/lifeArchivesGroupChoose', 'viewType', { cn: 'type', mn: 'actionType' }],
])('opens %s with its %s, whatever each language calls it', (route, name, called) => {
  for (const lang of ['cn', 'mn'] as const) {
    // For `classify` this gives `type=7` in Chinese and `prePage=7` in Mongolian.
    const [path, query = ''] = routeTo(inLanguage(route, lang), { [name]: 7 }).split('?')
    expect([path, query]).toEqual([inLanguage(route, lang), `${called[lang]}=7`])
    // The way back: `PageQuery` tries the name itself first and then its other names, so the
    // screen reads 7 under one name in both languages.
    expect(new PageQuery(Object.fromEntries(new URLSearchParams(query))).number(name)).toBe(7)
  }
})
