import { herdsman } from '@/common/texts/herdsman'
import { pasture } from '@/common/texts/pasture'
import { words } from '@/common/texts/words'

const { addressManage, chooseCity, common } = herdsman

/** The rows from the province down to the village. */
export const levelNames = [
  { cn: '省份', mn: addressManage.provinceLabel.mn },
  addressManage.cityLabel,
  addressManage.countyLabel,
  { cn: '苏木乡镇', mn: addressManage.townLabel.mn },
  common.region_4,
]

export const texts = {
  all: { cn: '全部', mn: addressManage.selectDefault.mn },
  locate: chooseCity.locationLabel,
  notLocated: pasture.locationFail,

  chooseRegion: { cn: '选择地区', mn: words.plaseSelectRegion.mn },
  sumu: { cn: '苏木镇', mn: addressManage.townLabel.mn },
  untilVillage: { cn: '请填写到嘎查村', mn: 'ᠭᠠᠴᠠᠭ᠎ᠠ ᠲᠣᠰᠬᠣᠨ ᠬᠦᠷᠲᠡᠯ᠎ᠡ ᠪᠥᠭᠯᠡᠭᠡᠷᠡᠢ' },
  pickOnMap: { cn: '地图上选择', mn: addressManage.selectMap.mn },
  /** Only places with Chinese names can be picked. */
  notOnMap: addressManage.addressSelectedError,
  address: { cn: '地址', mn: '' },
  coordinate: { cn: '坐标', mn: '' },

  chooseCity: { cn: '选择城市', mn: '' },
  /** Until the phone has been located */
  someCity: { cn: '呼和浩特', mn: '呼和浩特' },
  cities: { cn: '城市列表', mn: chooseCity.citieList.mn },
}
