/*
 * Derives people from an order number alone: `stranger` seeds a `Chance` with it and draws sex,
 * name and birthday, and `accountOf` turns the outcome into an account. Nothing is kept between
 * calls, so a register row and an account agree as long as both come from the same order.
 */
import { Chance } from '../common/chance'
import type { Files } from '../files/files'
import { idNumber } from '../people/idNumber'
import { newUser, PASSWORD, type User } from '../people/people'

/** Somebody whom the other areas know nothing of */
interface Stranger {
  /** Of his account, if he has one */
  userId: number
  name: string
  isMan: boolean
  idNumber: string
  mobile: string
}

const men = [
  '巴特尔',
  '朝鲁',
  '布和',
  '那顺',
  '孟和',
  '特木尔',
  '哈斯巴根',
  '巴图',
  '额尔敦',
  '吉日嘎拉',
  '宝力德',
  '青格勒',
  '达楞太',
  '苏和',
  '敖特根',
  '阿拉腾',
  '白音',
  '查干',
  '丹巴',
  '嘎日迪',
  '格日勒图',
  '呼和',
  '金山',
  '拉喜',
  '满都拉',
  '牧仁',
  '普日布',
  '仁钦',
  '斯日古楞',
  '图门',
  '新吉乐',
  '扎木苏',
]
const women = [
  '其其格',
  '乌云',
  '萨仁',
  '高娃',
  '托娅',
  '娜仁',
  '斯琴',
  '乌日娜',
  '阿茹娜',
  '格日乐',
  '敖登',
  '图雅',
  '索布德',
  '红霞',
  '琪琪格玛',
  '阿拉坦花',
  '白乙拉',
  '春花',
  '代小',
  '海棠',
  '金花',
  '莲花',
  '明花',
  '牡丹',
  '诺敏',
  '苏日娜',
  '旭日花',
  '银花',
  '珠拉',
]
/** What follows in longer names */
const second = ['巴雅尔', '巴特尔', '毕力格', '布和', '朝鲁', '达来', '桑布', '图雅', '其其格', '高娃', '']
const families = ['白', '包', '陈', '杜', '韩', '康', '李', '刘', '孟', '欧', '欧阳', '齐', '王', '吴', '席', '杨', '张', '赵']
const given = ['建国', '玉山', '海燕', '志强', '秀英', '永胜', '春梅', '文明', '桂兰', '福生']
const latin = ['Bat-Erdene', 'Sarnai', 'Temuulen', 'Oyunaa']
const mongolian = ['ᠪᠠᠭᠠᠲᠤᠷ', 'ᠰᠠᠷᠠᠨ ᠴᠡᠴᠡᠭ', 'ᠲᠡᠮᠦᠷ', 'ᠨᠠᠷᠠᠨ ᠲᠤᠶᠠᠭ᠎ᠠ', 'ᠠᠯᠲᠠᠨ ᠬᠦᠦ']

/** The same one for the same number each time. */
export function stranger(order: number): Stranger {
  const chance = new Chance(order * 7919)
  const isMan = chance.percent(50)
  const own = chance.pick(isMan ? men : women)
  const following = chance.pick(second)
  const kind = chance.between(1, 100)
  // Days end at 28, which every month has; 3 becomes "03".
  const two = (most: number) => String(chance.between(1, most)).padStart(2, '0')
  const birthday = `${chance.between(1945, 2005)}-${two(12)}-${two(28)}`
  // Different orders never share a `userId` or `mobile`: 20100 gives 120100 and 15200020100. Kinds
  // 1 and 2 take a name in Mongolian script, 3 a Latin one, 4 to 25 family and given name, the
  // rest `own` and `following`, unless both are the same. The id number gets an odd sequence for a
  // man, an even one for a woman: 7 drawn gives 15 or 14.
  return {
    userId: 100000 + order,
    name:
      (kind <= 2 && chance.pick(mongolian)) ||
      (kind === 3 && chance.pick(latin)) ||
      (kind <= 25 && chance.pick(families) + chance.pick(given)) ||
      own + (own === following ? '' : following),
    isMan,
    idNumber: idNumber(152526, birthday, chance.between(1, 499) * 2 + (isMan ? 1 : 0)),
    mobile: String(15200000000 + order),
  }
}

/**
 * An id divisible by 5 has no picture; 100001 gets picture 6. `given` comes last and overrides
 * what is set here.
 */
export const accountOf = ({ userId, name, isMan, mobile }: Stranger, files: Files, given: Partial<User> = {}) =>
  newUser(userId, {
    nickname: name,
    mobile,
    password: PASSWORD,
    headimage: userId % 5 ? files.picture(`people/${isMan ? 'man' : 'woman'}-${(userId % 6) + 1}.svg`) : 0,
    ...given,
  })
