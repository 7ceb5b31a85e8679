/** What the people of the little world say about themselves, in both languages. */
const sheepAndCattle = ['养殖乌珠穆沁羊和西门塔尔牛', 'ᠦᠵᠦᠮᠦᠴᠢᠨ ᠬᠣᠨᠢ ᠪᠠ ᠰᠢᠮᠮᠧᠨᠲ᠋ᠠᠯ ᠦᠬᠡᠷ ᠲᠡᠵᠢᠭᠡᠵᠦ ᠪᠠᠢᠨ᠎ᠠ'] as const
/**
 * `as const` keeps each pair a two-place tuple. Without it TypeScript would infer `string[]`,
 * which does not fit `Person['profile']`.
 */
const seller = ['常年出售羊、牛和羊毛', 'ᠬᠣᠨᠢ᠂ ᠦᠬᠡᠷ ᠪᠠ ᠨᠣᠣᠰᠤ ᠬᠤᠳᠠᠯᠳᠤᠵᠤ ᠪᠠᠢᠨ᠎ᠠ'] as const
const horsesAndCamels = ['养马，也养骆驼', 'ᠠᠳᠤᠭᠤ ᠪᠠ ᠲᠡᠮᠡᠭᠡ ᠲᠡᠵᠢᠭᠡᠵᠦ ᠪᠠᠢᠨ᠎ᠠ'] as const
const vet = ['提供兽医服务', 'ᠮᠠᠯ ᠤᠨ ᠡᠮᠴᠢ ᠶᠢᠨ ᠦᠢᠯᠡᠴᠢᠯᠡᠭᠡ ᠦᠵᠡᠭᠦᠯᠵᠦ ᠪᠠᠢᠨ᠎ᠠ'] as const
/**
 * Still a pair, so `profile` can stay a required field and its readers find both places filled in
 * the same way.
 */
const silent = ['', ''] as const

/**
 * One entry of the lists below. The mobile number is not in it: it follows from the place in the
 * list, so an entry put in the middle moves the numbers of all after it.
 */
export interface Person {
  /** The real name as well */
  nickname: string
  sex: '男' | '女'
  /** Region id, 0 = none chosen */
  city: number
  /**
   * Chinese comes first and Mongolian second; only the order tells them apart.
   */
  profile: readonly [cn: string, mn: string]
  /** Role ids; a herdsman (9) unless told */
  roles?: number[]
  /**
   * Only `false` can be written here, so leaving it out is the ordinary case and there is no need
   * to spell out `true`.
   */
  verified?: false
}

/** 13800000001 to 13800000005, in this order. */
export const accounts: Person[] = [
  { nickname: '巴雅尔', sex: '男', city: 1525260201, profile: sheepAndCattle },
  { nickname: '其其格', sex: '女', city: 1525260201, profile: seller },
  { nickname: '宝音', sex: '男', city: 1525260201, profile: silent, roles: [8, 9] },
  { nickname: '苏德', sex: '男', city: 1525260101, profile: vet, roles: [7] },
  { nickname: '新牧民', sex: '男', city: 0, profile: silent, roles: [], verified: false },
]

/**
 * Arguments go by position, so whoever gets roles must be given a profile too. Without roles the
 * key is still there, holding undefined: test the value and not the presence of the key, and mind
 * that spreading such a person over defaults would wipe out a default for `roles`.
 */
const herder = (nickname: string, sex: '男' | '女', city: number, profile: Person['profile'] = silent, roles?: number[]): Person => ({
  nickname,
  sex,
  city,
  profile,
  roles,
})

/** Other herders, with the mobiles 13900000001 and on. */
export const herders: Person[] = [
  herder('阿拉坦', '男', 1525260201, sheepAndCattle),
  herder('乌云', '女', 1525260201),
  herder('朝鲁', '男', 1525260201, horsesAndCamels),
  herder('萨仁', '女', 1525260201, seller),
  // He manages his village.
  herder('布和', '男', 1525260202, sheepAndCattle, [8, 9]),
  herder('高娃', '女', 1525260202),
  herder('那顺', '男', 1525260202, seller),
  herder('托娅', '女', 1525260203),
  herder('孟和', '男', 1525260203, horsesAndCamels),
  herder('琪琪格玛', '女', 1525260301),
  herder('特木尔', '男', 1525260301, sheepAndCattle),
  herder('娜仁', '女', 1525260302),
  herder('哈斯', '男', 1525250101, seller),
  herder('斯琴', '女', 1525250201, sheepAndCattle),
  herder('巴特尔', '男', 1525250202),
  herder('乌日娜', '女', 1525020101, seller),
  herder('额尔德木图', '男', 1525020102),
  herder('阿茹娜', '女', 1504250101),
  herder('苏和', '男', 1504250201, horsesAndCamels),
  herder('格日勒', '女', 1504250202, sheepAndCattle),
  herder('吉日嘎拉', '男', 1505260101),
  herder('敖登', '女', 1505260102, seller),
  herder('宝力德', '男', 1506240101),
  herder('图雅', '女', 1506240201, sheepAndCattle),
  herder('青格勒', '男', 1507260101, horsesAndCamels),
  herder('海日罕', '男', 1507260201),
  herder('索布德', '女', 1507260202, seller),
  herder('达楞太', '男', 1509290101, sheepAndCattle),
  herder('红霞', '女', 1509290102),
  herder('额尔敦', '男', 1529210201, horsesAndCamels),
]

/**
 * The empty role list is not the same as none given, which would make the buyer a herdsman. In the
 * list below, the names without details take their sex from their index: 0 gives 男, 1 gives 女, 2
 * gives 男 again. A name put between them therefore turns the sex of all that follow, besides
 * moving their mobiles.
 */
const buyer = (nickname: string, sex: '男' | '女', city: number): Person => ({ nickname, sex, city, profile: silent, roles: [] })

/** Managers of the purchasing platform's buying points, with the mobiles 13700000001 and on. */
export const buyers: Person[] = [
  buyer('李建国', '男', 152502),
  buyer('王海燕', '女', 15252601),
  buyer('白玉山', '男', 150502),
  ...[
    '赵志强',
    '刘桂兰',
    '陈国庆',
    '包金花',
    '孙立新',
    '何秀英',
    '韩铁柱',
    '吴春梅',
    '周永利',
    '马晓红',
    '郭振东',
    '佟丽华',
    '梁海峰',
    '许凤霞',
    '邓长林',
    '乌兰',
    '曹建军',
    '金玉兰',
    '杨宝山',
    '谢淑珍',
    '宋德胜',
    '冯艳',
    '袁广林',
    '田秀芳',
    '石磊',
    '白梅',
    '罗永福',
  ].map((nickname, at) => buyer(nickname, at % 2 ? '女' : '男', 152502)),
]
