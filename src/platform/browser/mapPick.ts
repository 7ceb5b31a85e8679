/*
 * Lets the user type coordinates or take the current position, and lists the places around that
 * point as buttons. Typing and `show` both lead to `look`, which reads the field, asks
 * `placesNear` and fills the list anew. The promise settles when a place is tapped or the panel is
 * put away.
 */
import type { Place, PlacesNear, Point } from '../mapPick'
import { currentPosition } from '../position'
import { Panel } from './panel'

const texts = {
  title: { cn: '选择位置', mn: 'ᠪᠠᠢᠷᠢ ᠰᠣᠩᠭᠣᠬᠤ' },
  point: { cn: '经度,纬度', mn: 'ᠰᠣᠯᠪᠢᠴᠠᠯ' },
  here: { cn: '当前位置', mn: 'ᠣᠳᠣᠬᠠᠨ ᠤ ᠪᠠᠢᠷᠢ' },
  nothing: { cn: '暂无', mn: 'ᠣᠳᠣᠬᠠᠨ ᠳᠤ ᠦᠭᠡᠢ' },
}

const asText = ({ longitude, latitude }: Point) => `${longitude},${latitude}`

function asPoint(text: string): Point | undefined {
  const [longitude, latitude] = text.split(/[,，\s]+/).map(Number)
  // Text that is no number gives NaN and an empty part gives 0. Both count as no point: `116.4,`
  // yields none.
  return longitude && latitude ? { longitude, latitude } : undefined
}

/** A place by its coordinates, or out of those around them: a real map would come from an outside address. */
export async function pickInBrowser(start: Partial<Point>, placesNear: PlacesNear): Promise<Place | undefined> {
  const panel = new Panel<Place>(texts.title)
  const point = panel.field(texts.point)
  panel.button(panel.say(texts.here), () => void currentPosition().then(show, () => show()))
  const list = panel.list()

  let asked = 0
  async function look() {
    const mine = ++asked
    const wanted = asPoint(point.value)
    const places = wanted ? await placesNear(wanted).catch(() => []) : []
    // A later call has raised `asked`: this answer belongs to older text and must not replace the
    // newer list.
    if (mine !== asked) return
    list.replaceChildren(places.length ? '' : panel.say(texts.nothing))
    for (const place of places) panel.button(`${place.name} ${place.address}`, () => panel.finish(place), list)
  }

  function show(found?: Point) {
    if (found) point.value = asText(found)
    void look()
  }

  point.oninput = () => show()
  const { longitude, latitude } = start
  if (longitude && latitude) show({ longitude, latitude })
  return panel.result
}
