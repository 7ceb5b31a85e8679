import { pickPlace, type Place, type Point } from '@/platform/mapPick'
import { currentPosition, type Position } from '@/platform/position'
import { $url, answerWithin } from './config'

/** The map provider writes an empty list where it has no text. */
type Text = string | []

interface Spot {
  name: Text
  address?: Text
  location?: Text
}

/** What the map provider knows of a point. */
export interface Regeocode {
  formatted_address: Text
  addressComponent: {
    country: Text
    province: Text
    city: Text
    district: Text
    citycode: Text
    streetNumber?: { street: Text; number: Text }
  }
  roads?: Spot[]
  pois?: Spot[]
}

export interface Address {
  country: string
  province: string
  city: string
  district: string
  street: string
  streetNum: string
  poiName: string
  cityCode: string
}

/** A point with what lies there. All coordinates are GCJ-02. */
interface Located<A = Address> extends Position {
  /** Province, city, district and street */
  name: string
  /** The nearest place or road, or empty */
  desc: string
  address: A
  regeocodeData: Regeocode
}

/** The position is known, but not what lies there. */
class GeocodingError extends Error {
  constructor(
    readonly errCode: string,
    readonly errMsg: string,
  ) {
    super(errMsg)
  }
}

const textOf = (value: Text | undefined) => (typeof value === 'string' ? value : '')
const asText = ({ longitude, latitude }: Point) => `${longitude},${latitude}`

function asPoint(text: string): Point | undefined {
  const [longitude, latitude] = text.split(',').map(Number)
  return longitude && latitude ? { longitude, latitude } : undefined
}

function regeocode(point: Point): Promise<Regeocode> {
  const key = $url.amapApiKey
  const client = { s: 'rsx', platform: 'WXJS', appname: key, sdkversion: '1.2.0', logversion: '2.0' }
  return new Promise((resolve, reject) =>
    uni.request({
      url: `${$url.amapUrl}/v3/geocode/regeo`,
      data: { key, location: asText(point), extensions: 'all', ...client },
      header: { 'content-type': 'application/json' },
      timeout: answerWithin,
      success({ data }) {
        const { status, regeocode, infocode, info } = (data ?? {}) as Record<string, string> & { regeocode?: Regeocode }
        if (status === '1' && regeocode) resolve(regeocode)
        else reject(new GeocodingError(infocode ?? '0', info ?? ''))
      },
      fail: ({ errMsg = '' }) => reject(new GeocodingError('0', errMsg)),
    }),
  )
}

/** Puts the provider's answer into the record that screens read. */
export function located(point: Point, regeocodeData: Regeocode): Located {
  const { addressComponent: part, pois, roads } = regeocodeData
  const near = textOf(pois?.[0]?.name) || textOf(roads?.[0]?.name)
  const desc = near && `${near}附近`
  const address = {
    country: textOf(part.country),
    province: textOf(part.province),
    city: textOf(part.city),
    district: textOf(part.district),
    street: textOf(part.streetNumber?.street),
    streetNum: textOf(part.streetNumber?.number),
    poiName: desc,
    cityCode: textOf(part.citycode),
  }
  const name = address.province + address.city + address.district + address.street
  return { ...(asPoint(textOf(pois?.[0]?.location)) ?? point), name, desc, address, regeocodeData }
}

/** What lies at a point. */
export const geocode = async (point: Point) => located(point, await regeocode(point))

/** Where the phone is, and what lies there. */
export async function getLocation(): Promise<Located> {
  const position = await currentPosition()
  const { longitude, latitude, type, altitude, speed, accuracy } = position
  return { ...(await geocode(position)), longitude, latitude, type, altitude, speed, accuracy }
}

async function placesNear(point: Point): Promise<Place[]> {
  const { formatted_address, pois = [] } = await regeocode(point)
  const here = { ...point, name: mapPoint, address: textOf(formatted_address) }
  const around = pois.map((spot) => ({
    ...(asPoint(textOf(spot.location)) ?? point),
    name: textOf(spot.name),
    address: textOf(spot.address) || here.address,
  }))
  return [...around, here]
}

/** What the map picker calls a point without a place. */
const mapPoint = '地图位置'

/**
 * Has the user pick a point on the map, and wait for what lies there. Its address is a text when the picker gave one. Gives nothing
 * when he goes back without a point.
 */
export async function chooseLocation(
  whileWaiting: (asked: Promise<Located>) => Promise<Located>,
  start: Partial<Point> & { keyword?: string } = {},
): Promise<Located<Address | string> | undefined> {
  const place = await pickPlace(start, placesNear)
  if (!place) return undefined
  const { name, address, longitude, latitude } = place
  const found = await whileWaiting(geocode({ longitude, latitude }))
  const named = name !== mapPoint && name && found.desc ? name : found.desc
  return {
    ...found,
    longitude,
    latitude,
    desc: named,
    address: address || { ...found.address, poiName: named },
  }
}
