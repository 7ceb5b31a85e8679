const blue = '#18a5ff'
const grey = '#7a7e83'
const pale = '#9aa5ad'
const white = '#fff'
const red = '#e8453c'
const green = '#2f9e4f'
const gold = '#f5a623'

/** The pictures under src/static that are one of our icons: path, icon, colour. */
const lines = `
tabbar/home home ${grey}
tabbar/home_h home ${blue}
tabbar/post post ${grey}
tabbar/post_h post ${blue}
tabbar/message chat ${grey}
tabbar/message_h chat ${blue}
tabbar/mine mine ${grey}
tabbar/mine_h mine ${blue}
tabbar/mine-pasture pasture ${green}
tabbar/mine-collection star ${gold}
tabbar/mine-evaluation heart ${red}
tabbar/mine-address location ${blue}
tabbar/mine-node diary ${green}
tabbar/mine-qr qrcode ${blue}
tabbar/mine-set settings ${white}
tabbar/mine-fh forward ${pale}

ranch/tabbar/purchase trade ${grey}
ranch/tabbar/purchase_h trade ${blue}
ranch/tabbar/business trace ${grey}
ranch/tabbar/business_h trace ${blue}
ranch/tabbar/message chat ${grey}
ranch/tabbar/message_h chat ${blue}
ranch/tabbar/ranch pasture ${grey}
ranch/tabbar/ranch_h pasture ${blue}
pasture/tab/pastures-yz business ${grey}
pasture/tab/pastures-yzh business ${blue}
pasture/tab/pastures-mc pasture ${grey}
pasture/tab/pastures-mch pasture ${blue}
pasture/tab/back back ${white}
pasture/tab/order receipt ${white}
pasture/tab/songge grid ${white}

login/back back ${white}
login/submit send ${blue}
login/apple fruit #1f2a33
login/wechat bubbles ${green}

systemSetting/myInfo user ${blue}
systemSetting/changePassword lock ${gold}
systemSetting/clearCache broom ${green}
systemSetting/language globe ${blue}
systemSetting/systemUpdate refresh ${green}
systemSetting/about document ${blue}
systemSetting/systemHelp help ${gold}
systemSetting/feedback edit ${blue}
systemSetting/logout log-out ${red}

mlImage/record microphone ${blue}
mlImage/stop stop ${red}
mlImage/trash trash ${red}
mlImage/saoyisao scan ${blue}
mlImage/menu menu ${white}
mlImage/pageviews2 eye ${pale}
mlImage/preview2 eye ${white}
mlImage/restore restore ${blue}
mlImage/send send ${blue}

home/add01 plus ${blue}
home/delete01 trash ${red}
home/arrow-bottom down ${pale}
home/arrow-right forward ${pale}
home/fillter filter ${white}
home/location01 location ${blue}
home/location02 location ${white}
home/locationmn location ${blue}
home/order-asc sort ${white}
home/right check ${blue}
home/search search ${pale}
home/search-white search ${white}
home/heart_h heart-filled ${red}
home/heart_n heart ${pale}
home/score_h smile ${blue}
home/score_n smile ${pale}
home/star star ${pale}
home/star_h star-filled ${gold}
`

export const icons = lines
  .split('\n')
  .filter(Boolean)
  .map((line) => line.split(' '))
  .map(([path, icon, colour]) => ({ path, icon, colour }))
