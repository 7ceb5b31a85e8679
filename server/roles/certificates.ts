/*
 * Serves applications that rest on a paper from the work unit. One route draws the letter from the
 * applicant's details and returns where it was stored; the other takes the file id of the stamped
 * paper and files the application. Both read the request through applicant(), so they ask for the
 * same fields. The result joins identityApplies with status 0, in the form that the ordinary
 * applications have.
 */
import type { Area } from '../area'
import type { Call } from '../call'
import { identities } from './identities'

/**
 * What users typed would break the SVG markup if these signs went in as they are: "A<B" becomes
 * "A&#60;B".
 */
const said = (text: string) => text.replace(/[<>&]/g, (sign) => `&#${sign.charCodeAt(0)};`)

/** An A4 sheet for the stamp of a work unit. */
function draw(title: string, lines: string[]): Uint8Array {
  // Lines stand 60 units apart from 290 down, so the six of the certificate end at 590, above the
  // place for the stamp at 820. A tenth line would land at 830.
  const written = lines.map((line, at) => `<text x="90" y="${290 + at * 60}">${said(line)}</text>`).join('')
  return new TextEncoder().encode(
    `<svg xmlns="http://www.w3.org/2000/svg" width="794" height="1123" font-family="sans-serif" font-size="26">
      <rect width="794" height="1123" fill="#fff"/>
      <text x="397" y="180" font-size="42" font-weight="bold" text-anchor="middle">${said(title)}</text>${written}
      <text x="470" y="820">单位（公章）：</text><text x="470" y="880">日期：</text></svg>`,
  )
}

function applicant(call: Call) {
  const identity = identities.find(({ roleId }) => roleId === call.needNumber('roleId'))
  const region = call.world.regions.get(call.needNumber('regionId'))
  if (!identity || !region) throw call.missing('角色或地区不存在', 'ᠳᠦᠷᠢ ᠪᠤᠶᠤ ᠣᠷᠣᠨ ᠨᠤᠲᠤᠭ ᠦᠭᠡᠢ')
  const [name, mobile, idCard, workUnit, workDepart] = ['name', 'mobile', 'idCard', 'workUnit', 'workDepart'].map((field) =>
    call.need(field),
  )
  return { identity, region, name: name!, mobile: mobile!, idCard: idCard!, workUnit: workUnit!, workDepart: workDepart! }
}

/** Applications that the applicant's work unit certifies. Reviewers see them among the others. */
export const certificates: Area = {
  main(routes, { files, identityApplies: applies, nextId }) {
    routes.post('permission/roleapply/save/getCertificate', (call) => {
      const { identity, region, name, mobile, idCard, workUnit, workDepart } = applicant(call)
      const picture = draw('证 明', [
        `兹有我单位${workDepart}${name}，`,
        `身份证号码：${idCard}，`,
        `手机号码：${mobile}，`,
        `申请担任${region.name}${identity.nameCn}。`,
        '情况属实，特此证明。',
        `单位名称：${workUnit}`,
      ])
      return `/${files.upload('image', 'certificate.svg', 'image/svg+xml', picture).name}`
    })
    routes.post('permission/roleapply/save/user', (call) => {
      const { identity, region, name, workUnit } = applicant(call)
      const stamped = call.needNumber('fileId')
      // Identities are compared as objects, which works because both sides come from the same
      // array. An application under review or granted blocks a new one, while a refused one (2)
      // does not.
      if (applies.some((one) => one.userId === call.user.id && one.identity === identity && one.status < 2)) {
        throw call.refusal('您已申请该角色', 'ᠲᠠ ᠡᠨᠡ ᠳᠦᠷᠢ ᠶᠢ ᠨᠢᠭᠡᠨᠲᠡ ᠭᠤᠶᠤᠴᠢᠯᠠᠭᠰᠠᠨ')
      }
      // The keys have to equal the nameCn of the questions in identities.ts, since a value under
      // another name is silently dropped below.
      const values: Record<string, string | number> = { 姓名: name, 单位名称: workUnit, 单位所在地区: region.id, 证件照片: stamped }
      // Questions without a value here get no answer entry. For role 3 the name goes to property
      // 3001.
      const answers = identity.identityPropertyEntityList.flatMap(({ id: propertyId, nameCn }) =>
        nameCn in values ? [{ propertyId, value: values[nameCn]! }] : [],
      )
      applies.push({ id: nextId(), userId: call.user.id, identity, status: 0, answers })
    })
  },
}
