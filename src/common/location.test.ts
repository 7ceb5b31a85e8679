/*
 * Checks how a point becomes a record with name, description and address, whether it comes from
 * the phone or from the map picker. Position, picker and `uni.request` are replaced, so an answer
 * runs through the real lookup and `located`. The shared `place` is the usual answer, and cases
 * override parts of it or swap the whole answer.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { pickPlace } from '@/platform/mapPick'
import { currentPosition } from '@/platform/position'
import { chooseLocation, getLocation, located, type Regeocode } from './location'

vi.mock('@/platform/position', () => ({ currentPosition: vi.fn() }))
vi.mock('@/platform/mapPick', () => ({ pickPlace: vi.fn() }))

const point = { longitude: 116.1, latitude: 43.9 }
/**
 * The empty list as house number stands for missing text and has to come out as an empty string in
 * `streetNum`.
 */
const addressComponent = {
  country: '中国',
  province: '内蒙古自治区',
  city: '锡林郭勒盟',
  district: '锡林浩特市',
  citycode: '0479',
  streetNumber: { street: '那达慕大街', number: [] as [] },
}
const place: Regeocode = {
  formatted_address: '内蒙古自治区锡林郭勒盟锡林浩特市',
  addressComponent,
  roads: [{ name: '牧道' }],
  pois: [{ name: '牧民服务站', location: '116.2,43.8' }],
}

/**
 * Without data the request fails, as when there is no connection; otherwise the data arrives as
 * the response body, whatever its shape.
 */
function mapAnswers(data: unknown) {
  Object.assign(uni, {
    request: ({ success, fail }: { success(answer: object): void; fail(error: object): void }) =>
      data ? success({ data }) : fail({ errMsg: 'request:fail' }),
  })
}

// Some tests swap the map's answer, so the usual one is put back before each test.
beforeEach(() => {
  mapAnswers({ status: '1', regeocode: place })
  vi.mocked(currentPosition).mockResolvedValue({ ...point, type: 'gcj02', accuracy: 30 })
})

describe('what lies at a point', () => {
  it.each([
    ['a place before a road', place, '牧民服务站附近'],
    ['a road', { ...place, pois: [] }, '牧道附近'],
    ['nothing', { ...place, pois: [], roads: [] }, ''],
  ])('is named after %s', (_, answer, desc) => {
    expect(located(point, answer)).toMatchObject({ desc, address: { poiName: desc, city: '锡林郭勒盟', streetNum: '' } })
  })
})

describe('getLocation', () => {
  // The first place lies at 116.2,43.8 and `located` takes that point over, so `getLocation` must
  // put the phone's 116.1,43.9 back on top.
  it("gives the phone's own coordinates", async () => {
    expect(await getLocation()).toMatchObject({ ...point, accuracy: 30, desc: '牧民服务站附近', regeocodeData: place })
  })

  // A string has no `status`, so it is rejected like a refusal, but with the fallback code 0 and
  // an empty message.
  it.each([
    ['refuses', { status: '0', infocode: '10001', info: 'INVALID_USER_KEY' }, '10001', 'INVALID_USER_KEY'],
    ['cannot be reached', undefined, '0', 'request:fail'],
    ['answers nonsense', '<html>', '0', ''],
  ])('fails when the map provider %s', async (_, answer, errCode, errMsg) => {
    mapAnswers(answer)
    await expect(getLocation()).rejects.toMatchObject({ errCode, errMsg })
  })
})

describe('chooseLocation', () => {
  const picked = { longitude: 115, latitude: 44 }
  // The picker's name for a bare point gives way to what the map found, while a real name stays.
  // Without an address from the picker, the found one is used with that name as its `poiName`.
  it.each([
    [{ name: '敖包', address: '宝力根苏木' }, '敖包', '宝力根苏木'],
    [{ name: '地图位置', address: '' }, '牧民服务站附近', expect.objectContaining({ poiName: '牧民服务站附近' })],
    [{ name: '敖包', address: '' }, '敖包', expect.objectContaining({ poiName: '敖包' })],
  ])('of %o', async (choice, desc, address) => {
    vi.mocked(pickPlace).mockResolvedValue({ ...picked, ...choice })
    expect(await chooseLocation((asked) => asked)).toMatchObject({ ...picked, desc, address })
  })

  // A name from the picker is not enough: when the lookup fails, the whole choice is rejected.
  it('gives nothing when its user goes back without a place, and fails when nobody knows what lies there', async () => {
    vi.mocked(pickPlace).mockResolvedValue(undefined)
    expect(await chooseLocation((asked) => asked)).toBeUndefined()
    vi.mocked(pickPlace).mockResolvedValue({ ...picked, name: '敖包', address: '' })
    mapAnswers(undefined)
    await expect(chooseLocation((asked) => asked)).rejects.toMatchObject({ errMsg: 'request:fail' })
  })
})
