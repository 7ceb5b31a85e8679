/*
 * Builds two fixed HTML pages of bar charts, one on the use of the grassland and one on monthly
 * rain. Both pass their rows to `page`, which needs no script or outside file.
 */
import { Hono } from 'hono'

/**
 * Matched with the rain values by position: 8 belongs to 4月, 27 to 9月.
 */
const months = ['4月', '5月', '6月', '7月', '8月', '9月']

/**
 * A value is both the printed number and the bar's width in percent: 78 毫米 draws a bar of 78%.
 * Values therefore have to stay within 0 to 100.
 */
const page = (title: string, rows: [name: string, value: number, unit: string][]) => `<!doctype html>
<html><head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1"><title>${title}</title>
<style>
  body { margin: 20px; font: 16px/1.6 sans-serif; color: #1f2a33 }
  h1 { font-size: 20px }
  div { display: flex; gap: 10px; align-items: center; margin: 10px 0 }
  span, b { white-space: nowrap }
  i { height: 14px; border-radius: 7px; background: #18a5ff }
</style></head>
<body><h1>${title}</h1>
${rows.map(([name, value, unit]) => `<div><span>${name}</span><i style="width: ${value}%"></i><b>${value}${unit}</b></div>`).join('\n')}
</body></html>`

/** The outside pages on the grassland, as the operator's web service and the weather service would show them. */
export const grassPages = new Hono({ strict: false })
  .get('/opcard', (context) =>
    context.html(
      page('草原经营情况', [
        ['可利用草场', 86, '%'],
        ['打草场', 24, '%'],
        ['休牧', 12, '%'],
        ['植被盖度', 63, '%'],
      ]),
    ),
  )
  .get('/rain', (context) =>
    context.html(
      page(
        '草牧场降雨情况',
        [8, 21, 46, 78, 64, 27].map((value, at) => [months[at]!, value, '毫米']),
      ),
    ),
  )
