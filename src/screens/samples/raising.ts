/*
 * Fills the pages for choosing, photographing and weighing animals with fixed content. Most follow
 * one pattern: a search, then herds that lead to a page of single animals, and animals that lead
 * on to a form or are ticked on the spot. Where undefined is passed as the route, the tiles only
 * show a badge. Species counts go by position: impchoice gives 35 to cattle, 15 to goats, 31 to
 * sheep, 67 to horses and 60 to camels, while lifeArchives keeps the default of 18 each.
 */
import type { Route } from '@/common/page/route'
import { animals, choice, herds, many, photo, search, speciesRows, type Samples } from './parts'

/**
 * The cast turns off the route check, so a misspelled page passes the compiler. Routes outside
 * Raise are written in full and stay checked.
 */
const raise = (page: string) => `/pages/pasture/cn/Raise/${page}` as Route
/**
 * Badge of the weighing pages, where the photographing ones use photo.
 */
const scale = '/static/pasture/Raise/rkg.png'

/** Photographing and weighing herd by herd, and choosing animals for their archives. */
export const raising: Samples = {
  '/pages/pasture/cn/Raise/lifeArchives': {
    parts: [
      { text: '工作名称：牛犊吃草' },
      speciesRows(raise('lifeArchivesChoose')),
      {
        rows: many(8, {
          label: '体重',
          picture: '/static/pasture/pasture-n.png',
          writes: true,
          button: { text: '执行', ask: '您确定要执行吗？' },
        }),
      },
      { buttons: [{ text: '删除', ask: '您确定要删除当前生活档案吗？', danger: true }] },
    ],
  },
  '/pages/pasture/cn/Raise/lifeArchivesChoose': {
    parts: [search, herds(raise('lifeArchivesGroupChoose'), photo), animals(4, undefined, photo)],
  },
  '/pages/pasture/cn/Raise/lifeArchivesGroupChoose': { parts: [search, animals(4, undefined, photo)] },
  '/pages/pasture/cn/Raise/breedChoose': { parts: [search, herds(raise('groupChoose')), animals(4, raise('animalArchives'))] },
  '/pages/pasture/cn/Raise/groupChoose': { parts: [search, animals(4, raise('animalArchives'))] },
  '/pages/pasture/cn/Raise/impchoice': { parts: [speciesRows(raise('impcattle'), [35, 15, 31, 67, 60])] },
  '/pages/pasture/cn/Raise/impcattle': {
    title: '选择牛（76）',
    action: '提交',
    parts: [search, herds(raise('impcattlegroup')), choice(...many(4, 'SU001'))],
  },
  '/pages/pasture/cn/Raise/impcattlegroup': { title: '选择牛（76)', action: '提交', parts: [search, choice(...many(7, 'SU001'))] },
  '/pages/pasture/cn/Raise/takePhotos': { parts: [search, herds(raise('Phototock'), photo), animals(4, raise('inputPhotos'), photo)] },
  '/pages/pasture/cn/Raise/takeWeight': { parts: [search, herds(raise('groupWeight'), scale), animals(4, raise('inputWeight'), scale)] },
  '/pages/pasture/cn/Raise/groupWeight': { parts: [search, animals(4, raise('inputWeight'), scale)] },
  '/pages/pasture/cn/MyAnimal/Batch': {
    parts: [search, herds('/pages/pasture/cn/MyAnimal/enter'), choice('美国', '中国', '巴西', '日本')],
  },
  '/pages/pasture/cn/MyAnimal/enter': {
    leads: '/pages/pasture/cn/MyAnimal/Submit',
    parts: [search, choice('美国', '中国', '巴西', '日本')],
  },
}
