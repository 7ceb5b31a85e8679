/** Only Chinese pages show a poster. */
const chinese = (cn: string) => ({ cn, mn: cn })

/**
 * Both languages hold the same Chinese words, so a lookup by either one finds a text.
 */
export const poster = {
  goods: chinese('草原牧民手机 双卡双待 大字体大音量'),
  before: chinese('原价￥4999.00'),
  from: chinese('巴特尔推荐给你'),
  scan: chinese('长按或扫描识别二维码'),
  drawing: chinese('海报绘制中'),
  drawn: chinese('绘制完成'),
  save: chinese('保存图片到相册'),
  saved: chinese('保存到相册了'),
}
