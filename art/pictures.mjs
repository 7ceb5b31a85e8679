/*
 * Describes the image files of an app as plain data, without rendering or writing any of them.
 * Simple icons come from a text table that is cut into the rows of icons. Larger pictures are put
 * together from shared pieces, passed through drawn or its helpers on and place, and listed in
 * pictures by file name with their pixel size, their drawing box and the SVG markup inside it.
 * Some entries reuse animals, which is exported as well, and loops gives a list of frames for each
 * moving image. All of it is computed at load, so constants must stand above the code that uses
 * them.
 */
import { encode } from 'uqr'
import { camel, cattle, goat, horse, sheep } from './animals.mjs'
import { scenes } from './scenes.mjs'
import { fence, trough, yurt } from './things.mjs'

/**
 * The colours are pasted into the table below, which is later cut at spaces, so a value must not
 * contain one. The loading mark at the end writes out its own blues and does not follow a change
 * here.
 */
const blue = '#18a5ff'
/**
 * Tab icons come in pairs: tabbar/home takes this grey and tabbar/home_h the same drawing in blue,
 * so colour is all that tells them apart.
 */
const grey = '#7a7e83'
const pale = '#9aa5ad'
const white = '#fff'
const red = '#e8453c'
const green = '#2f9e4f'
const gold = '#f08c00'

/**
 * The pictures under src/static that are one of our icons: path, icon, colour and, for other than bare lines, the form:
 * `disc` on a pale round, `solid` white on a full round, `tile` in a dashed frame that waits for a picture, `wide` in
 * one that waits for a photo.
 */
const table = `
tabbar/home home ${grey}
tabbar/home_h home ${blue}
tabbar/post post ${grey}
tabbar/post_h post ${blue}
tabbar/message chat ${grey}
tabbar/message_h chat ${blue}
tabbar/mine mine ${grey}
tabbar/mine_h mine ${blue}
tabbar/mine-pasture pasture ${green}
tabbar/mine-pastures home ${gold}
tabbar/mine-collection star ${gold}
tabbar/mine-evaluation heart ${red}
tabbar/mine-address location ${blue}
tabbar/mine-node diary ${green}
tabbar/mine-qr qrcode ${blue}
tabbar/mine-role users ${blue}
tabbar/mine-qualification shield ${gold}
tabbar/mine-introduction edit ${green}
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
ranch/tabbar/raise sheep ${grey}
ranch/tabbar/raise_h sheep ${blue}
ranch/tabbar/wanted megaphone ${grey}
ranch/tabbar/wanted_h megaphone ${blue}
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
systemSetting/push bell ${blue}
systemSetting/language globe ${blue}
systemSetting/systemUpdate refresh ${green}
systemSetting/about document ${blue}
systemSetting/systemHelp help ${gold}
systemSetting/feedback edit ${blue}
systemSetting/logout log-out ${red}
systemSetting/cancelAccount user-remove ${red}

mlImage/record microphone ${blue}
mlImage/stop stop ${red}
mlImage/trash trash ${red}
mlImage/saoyisao scan ${blue}
mlImage/menu menu ${white}
mlImage/pageviews2 eye ${pale}
mlImage/preview2 eye ${blue}
mlImage/restore restore ${blue}
mlImage/send send ${blue}
mlImage/add_img1 picture-add ${pale} tile

home/add01 plus ${blue}
home/addImage picture-add ${pale} tile
home/arrow-bottom down ${pale}
home/arrow-right forward ${pale}
home/default leaf ${green} disc
home/delete01 trash ${red}
home/fillter filter ${white}
home/heart_h heart-filled ${red}
home/heart_n heart ${pale}
home/location01 location ${blue}
home/location02 location ${white}
home/locationmn location ${blue}
home/more plus ${pale} tile
home/more2 grid ${blue} disc
home/order-asc sort ${white}
home/pyq users ${green} solid
home/right check ${blue}
home/score_h smile ${blue}
home/score_n smile ${pale}
home/search search ${pale}
home/search-white search ${white}
home/star star ${pale}
home/star_h star-filled ${gold}
home/wx bubbles ${green} solid

msg/contacts01 users ${white}
msg/delete01 close ${pale}
msg/headerMore more ${white}
msg/notification megaphone ${gold} disc
msg/notification02 bell ${blue} disc
msg/notification03 megaphone ${gold} disc
msg/shot camera ${pale} tile

my/arrow-down down ${pale}
my/mine-eys eye ${pale}
my/mine-qe user ${blue} disc
my/mine-yq building ${gold} disc
my/play play #1f2a33 solid
my/uploadImg upload ${pale} tile
my/qualitification/car truck ${blue} disc
my/qualitification/cow cattle ${gold} disc
my/qualitification/freezer snowflake ${blue} disc
my/qualitification/grass leaf ${green} disc
my/qualitification/law law ${gold} disc
my/qualitification/pic medical ${red} disc
my/qualitification/syringe syringe ${green} disc
my/qualitification/travel suitcase ${blue} disc
my/qualitification/worker worker ${gold} disc
my/qualitification/others grid ${grey} disc

myRole/add_img picture-add ${pale} tile
myRole/add_img_mn picture-add ${pale} tile
myRole/add_video video-add ${pale} tile
myRole/now_role check ${green} solid
myRole/xuanzhong check ${blue}
myRole/tongzhi bell ${blue}
myRole/shengyin speaker ${blue}
myRole/zhendong vibrate ${blue}
myRole/tuichudenglu camera ${blue} disc

pasture/My/My-1 sheep ${green}
pasture/My/My-2 diary ${green}
pasture/My/My-3 receipt ${blue}
pasture/My/My-5 heart ${red}
pasture/My/My-7 picture ${gold}
pasture/My/My-8 location ${blue}
pasture/My/My-9 users ${green}
pasture/My/My-10 qrcode ${blue}
pasture/My/addPhoto camera ${blue}
pasture/My/delPhoto trash ${red}
pasture/My/mc-sun sun ${gold} disc
pasture/My/mc-ws leaf ${green} disc
pasture/My/mc-lz rain ${blue} disc
pasture/My/takephoto camera ${pale} tile

pasture/Raise/Ry scale ${blue}
pasture/Raise/Rz camera ${blue}
pasture/Raise/rzz camera ${blue}
pasture/Raise/rp picture ${green}
pasture/Raise/rcl calculator ${blue}
pasture/Raise/rwc diary ${green}
pasture/Raise/drinking drop ${blue} disc
pasture/Raise/DRINKING_WATER drop ${blue} disc
pasture/Raise/FEED bucket ${gold} disc
pasture/Raise/FEEDING_GRASS grass ${green} disc
pasture/Raise/GRAZE sheep ${green} disc
pasture/Raise/GROW_SEEDLINGS syringe ${blue} disc
pasture/Raise/SHEARER scissors ${grey} disc
pasture/Raise/TREATMENT medical ${red} disc
pasture/Raise/WEIGHT scale ${blue} disc
pasture/Raise/rkg scale ${blue} solid
pasture/Raise/takePhoto camera ${pale} wide
pasture/Raise/takePhotos camera ${pale} wide
pasture/Raise/takeWeight scale ${blue} solid
pasture/Raise/sell receipt ${gold} solid
pasture/Raise/sellMn receipt ${gold} solid
pasture/Raise/such truck ${grey} solid
pasture/Raise/suchMn truck ${grey} solid
pasture/Raise/lost help ${red} solid
pasture/Raise/lostMn help ${red} solid
pasture/Raise/shelves trade ${green} solid
pasture/Raise/shelvesMn trade ${green} solid

pasture/Sell/sell_tj plus ${white}
pasture/animal-photo camera ${blue} solid
pasture/common/add_1 plus ${blue}
pasture/common/add_4 plus ${white}
pasture/common/camera_1 video ${blue} disc
pasture/common/computed calculator ${blue}
pasture/common/count list ${blue}
pasture/common/right check ${blue}
pasture/common/right_1 check ${white}
pasture/common/selected_1 check ${blue} solid
pasture/common/unselected circle ${pale}
pasture/common/temprate thermometer ${red}
pasture/data calendar ${blue}
pasture/jtdow down ${pale}
pasture/jttop up ${pale}
pasture/pasture-jc trash ${red}
pasture/pasture-sl filter ${blue}
pasture/pastures-sus search ${pale}
pasture/ranch pasture ${green}
pasture/scan scan ${blue} disc
pasture/task_back back ${white}
post/ht microphone ${blue}

village/notice megaphone ${gold} disc
village/public document ${blue} disc
village/villager users ${green} disc
village/select02 check ${blue} solid
village/unselect01 circle ${pale}
village/xuanzhong check ${blue} solid
village/weixuanzhong circle ${pale}
`

/**
 * The table begins and ends with a line break and has blank lines between its groups; those give
 * an empty list, which flatMap drops. The extra brackets keep a row whole, as flatMap takes one
 * level away: without them all the words would run together in one list. Words must be parted by a
 * single space, since a second one would shift the later fields.
 */
const rows = table.split('\n').flatMap((line) => (line ? [line.split(' ')] : []))
/**
 * A row of three words leaves form undefined, which stands for bare lines. So 'home/right check'
 * with its blue becomes path home/right.png, icon check, that colour and no form.
 */
export const icons = rows.map(([path, icon, colour, form]) => ({ path: `${path}.png`, icon, colour, form }))

/**
 * Size changes only the pixels of the finished image, while the box keeps the units the body was
 * drawn in. A body of 24 by 24 with size 3.375 comes out at 81 by 81 and needs no new coordinates.
 */
const drawn = (width, height, body, size = 1) => ({ width: width * size, height: height * size, box: [width, height], body })
/**
 * The round touches all four sides of the box and leaves the corners unpainted. Place is an SVG
 * transform that moves and shrinks the animal to fit; 1.62 makes the image 162 pixels wide.
 */
const on = (ground, animal, place) =>
  drawn(100, 100, `<circle cx="50" cy="50" r="50" fill="${ground}"/><g transform="${place}">${animal}</g>`, 1.62)

/** The five animals, each on its round. */
export const animals = {
  sheep: on('#d5efcb', sheep, 'translate(48 80) scale(.85)'),
  goat: on('#d8f0ff', goat, 'translate(50 86) scale(.8)'),
  cattle: on('#d5efcb', cattle, 'translate(48 80) scale(.75)'),
  horse: on('#ffe6c4', horse, 'translate(51 88) scale(.74)'),
  camel: on('#fff0c2', camel, 'translate(47 87) scale(.74)'),
}

/**
 * The loudspeaker is always there, and slice keeps the first arcs from the inside out: 0 gives
 * none, 1 the inner one, 2 both. The play and voice pictures use these as steps of one movement,
 * so the loudspeaker must not shift between them.
 */
const waves = (count) =>
  drawn(
    24,
    24,
    `<g fill="none" stroke="${blue}" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"><path d="M4 9v6h4l5 4.5v-15L8 9z"/>${[
      'M16.5 9q2 3 0 6',
      'M19 6q4 6 0 12',
    ]
      .slice(0, count)
      .map((d) => `<path d="${d}"/>`)
      .join('')}</g>`,
    3.375,
  )

/**
 * Fills its square right into the corners, and the phone icons use it like that. Mountains and
 * clouds run about four units past both sides, so that no gap shows at the edges. The order
 * matters: the meadow covers the foot of the mountains, and the white stream lies on the meadow.
 */
const brook = `<path fill="${blue}" d="M0 0h100v100H0z"/><circle cx="72" cy="27" r="10" fill="#ffe08a"/><path fill="#8fd4ff" d="M-4 66l32-40 18 21 12-12 46 36v10H0z"/>
<path fill="#fff" opacity=".75" d="M-4 55q28-9 52 0t56-3v9q-28 7-54 0t-54 5z"/><path fill="#5db85c" d="M0 72q46-20 100-6v34H0z"/>
<path fill="#fff" d="M58 63q22 6 2 15-24 9-6 22h24q-14-12 2-20 18-12-22-17z"/>`
/**
 * Cuts the same land to rounded corners. The id c is looked up in the whole SVG document, so a
 * picture that holds this logo must not give the same id to something else.
 */
const logo = `<clipPath id="c"><rect width="100" height="100" rx="24"/></clipPath><g clip-path="url(#c)">${brook}</g>`

/** The start picture: the logo's land, higher and lived in, on whole phones. It may lose some of its right side. */
const startPicture = `<path fill="${blue}" d="M0 0h600v941H0z"/><circle cx="398" cy="236" r="46" fill="#ffe08a"/>
<path fill="#8fd4ff" d="M-30 640l190-270 110 130 84-88 270 228v60H-30z"/>
<path fill="#fff" opacity=".75" d="M0 560q160-52 300 0t300-14v56q-160 40-300 0T0 616z"/>
<path fill="#7cc86b" d="M0 690q240-90 600-16v270H0z"/><path fill="#5db85c" d="M0 770q260-70 600 10v161H0z"/>
<path fill="#fff" d="M330 655q116 30 10 80-130 56-34 206h128q-74-110 14-170 96-72-118-116z"/>
<g transform="translate(140 742) scale(1.05)">${yurt}</g><g transform="translate(112 862) scale(1.1)">${sheep}</g><g transform="translate(226 820) scale(-.7 .7)">${sheep}</g>`

const somebody = `<path fill="#cdeaff" d="M0 0h100v100H0z"/><path fill="#7cc7f7" d="M14 100q2-32 36-32t36 32z"/><circle cx="50" cy="48" r="18" fill="#fff"/>
<path fill="${blue}" d="M35 36q0-20 15-20t15 20z"/><path d="M24 38q26 6 52 0" stroke="${blue}" stroke-width="6" stroke-linecap="round"/>`

/**
 * The ground for the pictures of missing photos. It covers the full 400 by 300 and has to come
 * first, or it would hide the rest.
 */
const quiet = '<path fill="#e6f0f6" d="M0 0h400v300H0z"/>'
const noPost = `${quiet}<circle cx="300" cy="84" r="26" fill="#fff"/><path fill="#d3e4ee" d="M0 210q90-80 190-20 110-70 210-10v120H0z"/><path fill="#c2d8e5" d="M0 246q120-40 240-10 90-16 160 0v64H0z"/><path fill="#fff" d="M80 232v-24l30-20h12l30 20v24q-36 8-72 0z"/>`

/** Stands for an animal of any species that nobody has photographed: its empty pasture, in the shades of one colour. */
const noAnimal = `${quiet}<path fill="#d3e4ee" d="M0 236q200-30 400 0v64H0z"/><g transform="translate(24 236) scale(2.2)">${fence(160).replace(/#[0-9a-f]{3,6}/g, '#bcd3e0')}</g>`

/** What a screen shows in place of what is not there: things on a patch of grass, under a pale sky. */
const place = (inside) =>
  drawn(400, 260, `<circle cx="200" cy="124" r="112" fill="#e6f5ff"/><ellipse cx="200" cy="216" rx="170" ry="28" fill="#d5efcb"/>${inside}`)
/**
 * Each pair is the point where a tuft is rooted: a blade 18 high bends to either side of a
 * straight one of 24. All tufts share one path, so they cannot differ in colour.
 */
const grass = (...places) =>
  `<path d="${places.map(([x, y]) => `M${x} ${y}q-2-12-9-18M${x} ${y}v-24M${x} ${y}q2-12 9-18`).join('')}" fill="none" stroke="#5db85c" stroke-width="4" stroke-linecap="round"/>`
/**
 * The point given is not the corner of the cloud: the shape reaches from 18 left of it to about 92
 * right, and down to 40 below. So cloud(250, 44) covers roughly 232 to 342 and ends at 84.
 */
const cloud = (x, y, colour) =>
  `<path transform="translate(${x} ${y})" fill="${colour}" d="M0 40q-18-2-18-18T4 4Q14-20 38-12 60-24 72 0q22 2 20 22-2 18-20 18z"/>`

/**
 * Made for a box of 320 by 200. The frame is 4 thick and centred on its edge, so with the margin
 * of 6 it stays 4 clear of the sides and is not cut off.
 */
const card = (inside) => `<rect x="6" y="6" width="308" height="188" rx="16" fill="#e6f5ff" stroke="#a9dbff" stroke-width="4"/>${inside}`
/**
 * Takes x, y and length for each bar that stands for a line of writing. The round ends add 5 on
 * both sides: [36, 52, 110] paints from 31 to 151.
 */
const lines = (...places) =>
  `<path d="${places.map(([x, y, long]) => `M${x} ${y}h${long}`).join('')}" stroke="#8fcdf8" stroke-width="10" stroke-linecap="round"/>`
/**
 * Every measure follows from r, so the triangle keeps its place in the round. At (66, 66) with r
 * 32 it runs from (50, 76.7) up to (66, 51.1) and down to (82, 76.7).
 */
const ornament = (x, y, r) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="#ffd9a3"/><path d="M${x - r / 2} ${y + r / 3}l${r / 2}-${r * 0.8} ${r / 2} ${r * 0.8}z" fill="${gold}"/>`

/**
 * The backdrop of a shed for a box of 400 by 300. Its bands overlap on purpose: the beam covers
 * the top of the wall down to 66, and the grass covers its foot from 240.
 */
const pen =
  '<path fill="#cfeeff" d="M0 0h400v300H0z"/><path fill="#e9d3ae" d="M0 60h400v190H0z"/><path fill="#c8643b" d="M0 40h400v26H0z"/><path fill="#98cd76" d="M0 240h400v60H0z"/>'
/**
 * The red column grows upwards from the middle of the bulb at 184, and its round end adds 6. A
 * level of 56 therefore shows up to 122; beyond 88 it would leave the tube, whose top is at 90.
 */
const meter = (level) =>
  `<rect x="176" y="90" width="48" height="120" rx="24" fill="#fff"/><circle cx="200" cy="184" r="17" fill="${red}"/><path d="M200 184v-${level}" stroke="${red}" stroke-width="12" stroke-linecap="round"/>`

/** The company's name, so that the code can be read; its own account is the operator's to put there. */
function codeOf(text) {
  // Level H is the strongest error correction a QR code has, able to restore about 30 percent of
  // its code words. That is needed here because a white round of radius 54 is laid over the
  // middle, close to 6 percent of the 400 by 400 picture. The border keeps two light modules round
  // the code.
  const { data, size } = encode(text, { ecc: 'H', border: 2, minVersion: 4 })
  // Data is read by row and then by column, so a dark module in row 2, column 5 becomes M5
  // 2h1v1h-1z. Light modules give an empty list and leave no trace.
  const squares = data.flatMap((row, y) => row.flatMap((dark, x) => (dark ? [`M${x} ${y}h1v1h-1z`] : [])))
  // Squares are one unit wide, so the scale stretches whatever size the encoder chose to 400, and
  // a longer text only makes them smaller. Without crispEdges, smoothing could leave fine light
  // seams between neighbours.
  return `<path fill="#1f2a33" shape-rendering="crispEdges" transform="scale(${400 / size})" d="${squares.join('')}"/>`
}

/** What the phone shows of the app before it runs; src/manifest.json names each. */
const ofThePhone = Object.fromEntries([
  ...[40, 58, 60, 72, 80, 87, 96, 120, 144, 180, 192, 1024].map((size) => [`app-plus/icon${size}.png`, drawn(100, 100, brook, size / 100)]),
  ...[
    [480, 762],
    [720, 1242],
    [1080, 1882],
  ].map(([width, height]) => [`app-plus/start${width}.png`, { width, height, box: [(941 * width) / height, 941], body: startPicture }]),
])

/** The others under src/static, each drawn for itself. */
export const pictures = {
  ...ofThePhone,
  'logo.png': drawn(100, 100, logo, 2.4),
  'logo01.png': drawn(100, 100, logo, 1.5),
  'logo_thumbnail.png': drawn(100, 100, logo, 1.5),
  'login/loginLogo.png': drawn(100, 100, logo, 2),
  'myRole/touxiang.png': drawn(100, 100, somebody, 2),
  'village/headerDefault.png': drawn(100, 100, somebody, 2),
  'msg/img.png': drawn(100, 100, somebody, 2),

  'post/dont_have_image.png': drawn(400, 300, noPost),
  'post/dont_have_image_mn.png': drawn(400, 300, noPost),
  'post/33.png': drawn(400, 300, scenes.pasture),
  'pasture/My/noPic.png': drawn(400, 300, noAnimal),
  'pasture/Raise/noPhoto.png': drawn(400, 300, noAnimal),
  'pasture/Sell/noPicture.png': drawn(400, 300, noAnimal),
  'pasture/Mydd.png': drawn(400, 300, noAnimal),
  'my/men-dd.png': drawn(400, 300, noAnimal),
  'pasture/pasture-yzs.png': drawn(400, 300, scenes.sheep),
  'pasture/pasuret-mc.png': on('#d8f0ff', yurt, 'translate(50 78) scale(.62)'),

  'pasture/pasture-my.png': animals.sheep,
  'pasture/pasture-sy.png': animals.goat,
  'pasture/pasture-n.png': animals.cattle,
  'pasture/pasture-m.png': animals.horse,
  'pasture/pasture-lt.png': animals.camel,

  'pasture/My/spj.png': drawn(400, 300, pen + meter(56)),
  'pasture/My/sm.png': drawn(
    400,
    300,
    `${pen}<path fill="#8f6238" d="M130 90h140v160H130z"/><path fill="#5b3a22" d="M146 104h108v146H146z"/><path fill="#b98550" d="M146 104l76 22v138l-76-14z"/><circle cx="206" cy="190" r="7" fill="#ffd86b"/>`,
  ),
  'pasture/My/ssw.png': drawn(
    400,
    300,
    `${pen}<g transform="translate(200 262) scale(2.4)">${trough}</g><path d="M320 120v110M320 130h-16M320 155h-10M320 180h-16M320 205h-10" stroke="#1f2a33" stroke-width="6" stroke-linecap="round"/>`,
  ),
  'pasture/My/ssbs.png': drawn(
    400,
    300,
    `<path d="M30 80V30h60M310 30h60v50M370 220v50h-60M90 270H30v-50" fill="none" stroke="#fff" stroke-width="10" stroke-linecap="round"/><circle cx="200" cy="150" r="44" fill="#1f2a33" opacity=".55"/><path fill="#fff" d="M186 126l40 24-40 24z"/><circle cx="332" cy="66" r="11" fill="${red}"/>`,
  ),
  'pasture/My/markerIcon.png': drawn(
    40,
    48,
    `<path fill="${red}" d="M20 47Q2 28 2 18a18 17 0 0 1 36 0q0 10-18 29z"/><path fill="#fff" d="M11 26v-9l6-5h6l6 5v9z"/>`,
    2,
  ),

  'my/mine-sz.png': drawn(
    320,
    200,
    card(
      `${lines([36, 52, 110], [36, 84, 70], [36, 116, 110], [36, 160, 190])}<path fill="#8fcdf8" d="M206 138q2-36 40-36t40 36z"/><circle cx="246" cy="72" r="25" fill="#8fcdf8"/>`,
    ),
  ),
  'my/mine-sf.png': drawn(
    320,
    200,
    card(`${ornament(66, 66, 32)}${lines([124, 54, 150], [124, 84, 100], [90, 142, 180], [90, 168, 130])}`),
  ),
  'my/businessesLicense.png': drawn(
    320,
    200,
    card(
      `<rect x="24" y="24" width="272" height="152" rx="6" fill="none" stroke="#ffd9a3" stroke-width="5"/>${ornament(160, 56, 20)}${lines([90, 98, 140], [60, 124, 130], [60, 150, 100])}<circle cx="246" cy="140" r="22" fill="none" stroke="${red}" stroke-width="5"/>`,
    ),
  ),
  'home/scoreEmpty.png': drawn(
    400,
    300,
    `<ellipse cx="200" cy="252" rx="150" ry="22" fill="#d5efcb"/><path fill="#e6f5ff" d="M96 62h208q20 0 20 20v84q0 20-20 20h-90l-44 40v-40H96q-20 0-20-20V82q0-20 20-20z"/><path fill="#ffb4ae" d="M200 160q-46-28-46-54a24 24 0 0 1 46-10 24 24 0 0 1 46 10q0 26-46 54z"/><path d="M84 250q-2-20-12-28M84 250v-34M84 250q2-20 12-28M318 252q-2-16-10-22M318 252v-28M318 252q2-16 10-22" fill="none" stroke="#5db85c" stroke-width="5" stroke-linecap="round"/>`,
  ),
  'states/empty.png': place(
    `${cloud(250, 44, '#fff')}<g transform="translate(176 214) scale(1.25)">${yurt}</g>${grass([72, 222], [290, 226], [326, 216])}`,
  ),
  'states/failed.png': place(
    `${cloud(150, 56, '#c2d8e5')}<path fill="${gold}" d="M196 102h26l-12 24h18l-36 44 8-32h-16z"/><path d="M96 214v-104M78 126h36M304 214v-104M286 126h36" stroke="#8f6238" stroke-width="8" stroke-linecap="round"/><path d="M100 124q36 44 54 46M300 124q-30 40-56 50" fill="none" stroke="#5d6f7c" stroke-width="4" stroke-linecap="round"/>${grass([70, 224], [330, 222])}`,
  ),
  'states/gone.png': place(
    `<path d="M66 162h96M66 188h96M238 162h96M238 188h96" stroke="#b98550" stroke-width="7" stroke-linecap="round"/><path d="M84 214v-66M152 214v-74M248 214v-74M316 214v-66" stroke="#8f6238" stroke-width="10" stroke-linecap="round"/><path d="M200 222q-14-22 6-38t-4-40 14-44" fill="none" stroke="#bcd3e0" stroke-width="8" stroke-linecap="round" stroke-dasharray="1 18"/>${cloud(212, 40, '#fff')}${grass([56, 224], [344, 222])}`,
  ),
  'wechatOfficialAccount.jpg': drawn(
    400,
    400,
    `<path fill="#fff" d="M0 0h400v400H0z"/>${codeOf('岚溪畜牧')}<circle cx="200" cy="200" r="54" fill="#fff"/><circle cx="200" cy="200" r="46" fill="${green}"/><path fill="#fff" d="M174 178h52q7 0 7 7v28q0 7-7 7h-26l-18 14v-14h-8q-7 0-7-7v-28q0-7 7-7z"/>`,
  ),

  'pasture/Sell/play0.png': waves(0),
  'pasture/Sell/play1.png': waves(1),
  'pasture/Sell/play2.png': waves(2),
  'msg/voice1.png': waves(2),
  'msg/voice2.png': waves(0),
  'msg/voice3.png': waves(1),
  'msg/voice4.png': waves(2),
}

/** One turn of the loading mark. */
const turn = (lit) =>
  drawn(
    48,
    48,
    Array.from({ length: 8 }, (_, i) => {
      // Dots lie 45 degrees apart on a circle of radius 17 round (24, 24). Because y grows
      // downwards they run clockwise: dot 0 is at the right, (41, 24), and dot 2 at the bottom,
      // (24, 41).
      const [x, y] = [Math.cos, Math.sin].map((f) => (24 + 17 * f((i * Math.PI) / 4)).toFixed(1))
      // The index says how many steps a dot lies behind the lit one; adding 8 first keeps it from
      // going negative. With dot 0 lit, dot 7 gives (0 − 7 + 8) % 8 = 1, the second shade. Steps 4
      // to 7 are past the end of the list and take the palest blue.
      return `<circle cx="${x}" cy="${y}" r="4.6" fill="${['#18a5ff', '#53bcff', '#86d0ff', '#b3e1ff'][(lit - i + 8) % 8] ?? '#d8effc'}"/>`
    }).join(''),
  )
/**
 * Frame i lights dot i, so the mark moves one dot on with each frame, and going from the last
 * frame back to the first is the same step as the others.
 */
const turns = Array.from({ length: 8 }, (_, i) => turn(i))

/**
 * Both names hold the very same list of frames, so a change to one would show in the other.
 */
export const loops = { 'home/loading-blue.gif': turns, 'myRole/loading.gif': turns }
