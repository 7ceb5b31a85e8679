/*
 * Tells the compiler which named values each page may be opened with, and keeps at run time only
 * the list of second names. The short unions name sets of values that several pages share; the
 * table puts them into the rows of their routes, and its wrapper refuses a row whose key is no
 * route. From the finished table come the union of all value names, their common value type and
 * the lookup of one page's names. The type for opening a page joins these three: a name from its
 * row gets a real value type, any other name gets a sentence that no ordinary value fits.
 */
import type { Route } from './route'

/** A herd comes whole, or by its id and name. */
type Herd = 'livestockTypeId' | 'group' | 'groupId' | 'title'
/**
 * Not the plural of the union above: it shares only `livestockTypeId` and `groupId` with it, and
 * has `viewType` and `selectList` where that one has `group` and `title`. Two rows use it, and the
 * one for `liveist` adds `group` and `name` by itself. A name added here is at once allowed for
 * both pages, so a value that one screen reads belongs in that screen's row.
 */
type Herds = 'livestockTypeId' | 'viewType' | 'groupId' | 'selectList'
/**
 * The widest of these sets: the four names of `Herd` and four more, eight in all. It also covers
 * the whole of `Herds`, so whatever a page with that set takes, a page with this one takes too,
 * but not the other way round: `group` passes here and not for `selectItem`. The row of
 * `Phototock` looks alike but is spelled out, because it leaves out `livestockVarietyId` and
 * `selectList`; replacing it with this union would let both through.
 */
type Animals = Herd | 'viewType' | 'excludeGroupId' | 'livestockVarietyId' | 'selectList'
/**
 * The name `list` counts in the rows, while `livestockIds` is its second name in `otherNames`.
 * Code that opens one of these three pages has to write `list`: `livestockIds` stands in no row
 * and is therefore no value name for the compiler. The row of `Submit` takes `livestockGroupIds`
 * besides.
 */
type ChosenAnimals = 'livestockTypeId' | 'list'
/**
 * Both names are optional once they reach `Query`, so a page with this row may be opened with one
 * of them, with both or with none. The compiler only keeps other names out; a screen that cannot
 * do without `orderId` has to deal with its absence itself.
 */
type Orders = 'orderId' | 'orderType'
/**
 * Kept apart from `Orders` because these pages take an `id` beside the `orderId` and no
 * `orderType`. The two are different values to the compiler, and neither stands in for the other:
 * opening `refuse` with only an `id` compiles and leaves `orderId` unset. `collectRequest` takes
 * the `orderId` alone and so has a row of its own, while `collectRequestDetail` uses this union.
 */
type InOrder = 'orderId' | 'id'
/**
 * What three pages of the village administration have in common. Each row adds its own names to
 * it: `publicEditCN` takes `type`, the two detail pages take `files` and `facts`. A name moved
 * from those rows into this union would be accepted by all three, and the compiler would no longer
 * notice `files` given to the editing page.
 */
type Part = 'kind' | 'id' | 'data' | 'selectType'

/** A row for something that is no page is an error. */
type ByRoute<T extends { [R in keyof T]: R extends Route | '/widgets' ? string : never }> = T

/**
 * The values that each page is opened with; a page without a row takes none. The row of a Chinese page holds for its Mongolian
 * twin as well. The screen that reads a value with `useQuery` tells what it is.
 */
export type PageValues = ByRoute<{
  '/pages/index/index': 'userType' | 'orderId' | 'url'
  '/widgets': 'only' | 'lang'

  // people, regions
  '/pages/login/cn/userAgreement': 'type'
  '/pages/login/cn/bindMobile': 'data'
  '/pages/herdsman/cn/my/systemSettings/systemSettings': 'type'
  '/pages/herdsman/cn/my/systemSettings/SetLanguage': 'type'
  '/pages/herdsman/cn/my/systemSettings/changeMoileTo': 'mobile'
  '/pages/herdsman/cn/my/Password/password': 'type'
  '/pages/herdsman/cn/my/address/address': 'prePage'
  '/pages/herdsman/cn/home/regionChoose': 'type' | 'applyType' | 'prePage'
  '/pages/herdsman/cn/home/chooseCityNew': 'type' | 'id'

  // posts
  '/pages/herdsman/cn/tab/herdsmanClassify': 'id'
  '/pages/herdsman/cn/home/classify': 'prePage'
  '/pages/herdsman/cn/home/search': 'id' | 'name'
  '/pages/herdsman/cn/home/productList': 'id' | 'item'
  '/pages/herdsman/cn/home/detail': 'id' | 'postType'
  '/pages/herdsman/cn/home/footprint': 'id'
  '/pages/herdsman/cn/home/detailEvaluate': 'id'
  '/pages/herdsman/cn/home/businessInformation': 'userId'
  '/pages/herdsman/cn/home/report': 'type' | 'id'
  '/pages/herdsman/cn/home/reportDetail': 'type' | 'id'
  '/pages/herdsman/cn/home/download': 'app' | 'biz' | 'val' | 'extra'
  '/pages/herdsman/cn/post/torelease': 'categoryId' | 'categoryName' | 'prePage' | 'status' | 'item'
  '/pages/herdsman/cn/post/release': 'releaseId' | 'prePage' | 'status' | 'item'
  '/pages/herdsman/mn/home/release': 'releaseId' | 'item'
  '/pages/herdsman/cn/post/chinarelease': 'releaseId' | 'categoryId' | 'type' | 'info'
  '/pages/herdsman/cn/post/editrelease': 'releaseId' | 'categoryId' | 'categoryName' | 'type' | 'partId' | 'info'
  '/pages/herdsman/cn/post/editreleasetwo': 'releaseId' | 'categoryId'
  '/pages/herdsman/cn/post/selectRegion': 'releaseId' | 'type' | 'selectRegionList'
  '/pages/herdsman/cn/post/footprint': 'releaseInfoId' | 'type'
  '/pages/herdsman/cn/post/editfootprint': 'releaseInfoId'
  '/pages/herdsman/cn/post/tube': 'releaseInfoId' | 'type'
  '/pages/herdsman/cn/post/edittube': 'scoreId'
  '/pages/herdsman/cn/my/myEvaluate/evaluateList': 'item'
  '/pages/msg/evaluate': 'type' | 'id'
  '/pages/msg/showOrder': 'scoreId'
  '/pages/msg/userInfo': 'userId'

  // chat
  '/pages/msg/chat': 'userId' | 'userName' | 'productInfo' | 'livestockInfo' | 'orderInfo'
  '/pages/msg/myScoreList': 'userId'
  '/pages/msg/livestockListOne': 'type'
  '/pages/msg/toBeEvaluatedList': 'songge_user_id'
  '/pages/msg/songgePurchaseList': 'songgeId'

  // identity, roles
  '/pages/herdsman/cn/my/realNameAuthentication/realNameProgress': 'url'
  '/pages/herdsman/cn/my/myQualifications/checkQualifications': 'applyId'
  '/pages/herdsman/cn/my/myQualifications/applicationQualification': 'id'
  '/pages/herdsman/cn/my/myQualifications/squalification': 'item'
  '/pages/herdsman/cn/my/myRole/InformationManager': 'item'
  '/pages/herdsman/cn/my/myRole/ApplicationRole': 'item'
  '/pages/herdsman/cn/my/myRole/ApplicationRoleapply': 'item'
  '/pages/herdsman/cn/my/myRole/SwitchRoles': 'item'
  '/pages/herdsman/cn/my/myRole/ViewApplication': 'item'
  '/pages/herdsman/cn/my/myRole/SubmitAttachments': 'item' | 'params'
  '/pages/herdsman/cn/my/myRole/herdsmanapply': 'item'
  '/pages/herdsman/cn/my/myRole/apply': 'item' | 'type' | 'id' | 'status'
  '/pages/herdsman/cn/my/myRole/fillherdsman': 'type' | 'id' | 'status'

  // pastures
  '/pages/pasture/cn/My/letter': 'item'
  '/pages/pasture/cn/My/breed': 'item'
  '/pages/pasture/cn/My/userevaluateDetail': 'id'
  '/pages/pasture/cn/My/ranchHome/ranchHome': 'id'
  '/pages/pasture/cn/zft/zftAdd': 'data'
  '/pages/ranch/cn/business/evaluate/evaluateDetail': 'id'

  // livestock
  '/pages/pasture/cn/MyAnimal/lives': 'viewType' | 'lifeDataId' | 'selectList'
  '/pages/pasture/cn/MyAnimal/liveist': Herds | 'group' | 'name'
  '/pages/pasture/cn/MyAnimal/selectItem': Herds
  '/pages/pasture/cn/MyAnimal/lifeArchivesGroupChoose': Animals
  '/pages/pasture/cn/MyAnimal/selectGroupItem': Animals
  '/pages/pasture/cn/MyAnimal/selectLivestockItem': Animals
  '/pages/pasture/mn/My/livestock/unGroupedLivestocks': Animals
  '/pages/pasture/cn/livestock/livestockList': Animals
  '/pages/pasture/cn/MyAnimal/Submit': ChosenAnimals | 'livestockGroupIds'
  '/pages/pasture/cn/MyAnimal/picker': ChosenAnimals
  '/pages/pasture/cn/MyAnimal/selectGroup': ChosenAnimals
  '/pages/pasture/cn/MyAnimal/cattle': Herd
  '/pages/pasture/cn/MyAnimal/cattles': Herd
  '/pages/pasture/cn/MyAnimal/ofcattle': Herd
  '/pages/pasture/cn/livestock/livestockGroup': Herd
  '/pages/pasture/cn/livestock/addLivestock': Herd
  '/pages/pasture/cn/livestock/addLivestockGroup': Herd
  '/pages/pasture/mn/My/livestock/addSelect': Herd
  '/pages/pasture/cn/MyAnimal/stration': 'livestock' | 'group'
  '/pages/pasture/cn/livestock/livestockDetail': 'livestock' | 'group'

  // archives
  '/pages/pasture/cn/Raise/animalArchives': 'livestock' | 'livestockId'
  '/pages/pasture/cn/livestock/breedingArchivesDetail': 'livestock' | 'livestockId'
  '/pages/pasture/cn/livestock/breedingArchivesUpdate': 'list'
  '/pages/pasture/cn/Raise/archiveDetail': 'item' | 'recordName' | 'lifeDataType' | 'livestockId'
  '/pages/pasture/cn/Raise/Phototock': Herd | 'viewType' | 'excludeGroupId'
  '/pages/pasture/cn/Raise/inputWeight': 'type' | 'livestock' | 'livestockId'
  '/pages/pasture/cn/Raise/implement': 'lifeDataId' | 'ranchId' | 'title'
  '/pages/pasture/cn/Raise/update': 'lifeDataId' | 'item'
  '/pages/pasture/cn/Raise/impbreed': 'item' | 'animals'
  '/pages/pasture/cn/Raise/impdock': 'viewType' | 'lifeDataId' | 'id' | 'livestockTypeId' | 'livestockVarietyId' | 'remainingQty'

  // sale, orders
  '/pages/pasture/cn/Sell/Selladd': 'type' | 'livestock' | 'isShelves' | 'saleId' | 'livestockSoldType'
  '/pages/pasture/cn/Sell/pastureList': 'type' | 'item'
  '/pages/pasture/cn/Sell/detail': 'type' | 'item'
  '/pages/pasture/cn/Hase/Dieles': 'id'
  '/pages/pasture/cn/Hase/spitMy': 'id'
  '/pages/pasture/cn/Hase/purch': 'songgeId'
  '/pages/pasture/cn/Hase/orderlist': 'songgeId'
  '/pages/pasture/cn/Hase/order': Orders
  '/pages/pasture/cn/Sell/sellord': Orders
  '/pages/pasture/cn/My/myorder': Orders
  '/pages/pasture/cn/Sell/sellnew': 'id' | 'type'
  '/pages/pasture/cn/Sell/livestockDetail': InOrder
  '/pages/pasture/cn/Sell/payShoulan': InOrder
  '/pages/pasture/cn/Sell/refuse': InOrder
  '/pages/pasture/cn/Sell/refuseReason': InOrder
  '/pages/pasture/cn/Sell/refuseReason2': InOrder
  '/pages/pasture/cn/Sell/refuseReason3': InOrder
  '/pages/pasture/cn/Sell/refuseReason4': InOrder
  '/pages/pasture/cn/Sell/refuseReason5': InOrder
  '/pages/pasture/cn/Sell/refuseReason6': InOrder
  '/pages/pasture/cn/Sell/requestArbitration': InOrder
  '/pages/pasture/cn/Sell/requestArbitration2': InOrder
  '/pages/pasture/cn/Sell/collectRequest': 'orderId'
  '/pages/pasture/cn/Sell/collectRequestDetail': InOrder

  // ranch, trade
  '/pages/ranch/cn/business/traceBack/traceBack': 'data'
  '/pages/ranch/cn/business/traceBack/traceBackNew': 'data'
  '/pages/ranch/cn/business/traceBack/traceBackAdd': 'id'
  '/pages/ranch/cn/business/traceBack/traceBackPreview': 'ranchFarming'
  '/pages/ranch/cn/business/traceBack/livestocktypeInfo': 'id'
  '/pages/ranch/cn/business/traceBack/ranchfarmingcategoryAdd': 'id'
  '/pages/ranch/cn/business/ranchMoments/momentcategoryAdd': 'id'
  '/pages/ranch/cn/business/ranchMoments/ranchMomentsAdd': 'moment' | 'item'
  '/pages/ranch/cn/business/ranchMoments/ranchInfoEdit': 'type' | 'content'
  '/pages/ranch/cn/business/presale/presaleAdd': 'id'
  '/pages/ranch/cn/business/order/orderConfirm': 'id' | 'item'
  '/pages/ranch/cn/business/order/orderDetail': 'id'
  '/pages/ranch/cn/purchase/purchaseDetail': 'id'

  // village, notices, notes
  '/pages/villageAdmin/cn/home/villagerInfo': 'id' | 'item'
  '/pages/villageAdmin/cn/home/villagerEdit': 'id' | 'info'
  '/pages/villageAdmin/cn/home/villagerAdd': 'id' | 'info'
  '/pages/villageAdmin/cn/home/herdsmandetails': 'id' | 'item'
  '/pages/villageAdmin/cn/home/publicAdd': 'id'
  '/pages/villageAdmin/cn/home/publicModify': 'id'
  '/pages/villageAdmin/cn/home/noticeAdd': 'id'
  '/pages/villageAdmin/cn/home/noticeModify': 'id'
  '/pages/villageAdmin/cn/home/publicEditCN': Part | 'type'
  '/pages/villageAdmin/cn/home/publicDetail': Part | 'files' | 'facts'
  '/pages/villageAdmin/cn/home/noticeDetail': Part | 'files' | 'facts'
  '/pages/villageAdmin/cn/home/peopleReciveList': 'id' | 'noticeReceiveUserEntity'
  '/pages/villageAdmin/cn/home/peopleSelectList': 'id' | 'noticeReceiveUserEntity'
  '/pages/villageAdmin/cn/home/peopleUnreadList': 'id'
  '/pages/villageAdmin/cn/home/peopleUnreadInfo': 'id' | 'userId' | 'item'
  '/pages/msg/noticeDetail': 'id' | 'item'
  '/pages/msg/systemNotificationDetail': 'id' | 'item'
  '/pages/msg/publicDetail': 'id'
  '/pages/herdsman/cn/my/myDiary/DiaryInformation': 'id' | 'item'
  '/pages/herdsman/cn/my/myDiary/DiaryDetail': 'id' | 'item'
  '/pages/herdsman/cn/my/myDiary/DiaryUpdate': 'id' | 'item'
  '/pages/herdsman/cn/my/governmentServices/governmentList': 'type'
  '/pages/herdsman/cn/my/governmentServices/governmentEdit': 'type' | 'id' | 'item'
  '/pages/herdsman/cn/my/governmentServices/governmentUpdate': 'type' | 'id' | 'item'
  '/pages/herdsman/cn/my/governmentServices/governmentDetail': 'type' | 'id' | 'item'

  // samples
  '/pages/pasture/cn/Raise/archives': 'type'
  '/pages/pasture/cn/Raise/groupPhotos': 'option'
}>

/**
 * Joins the names of all rows, those of `/widgets` included, so that `lang` is a value name
 * although no page row has it. A name that stands in many rows, such as `id`, counts once. Nothing
 * has to be added here by hand: a new name in a row is known at once, and one that leaves its last
 * row is gone from here too. An entry of `otherNames` that still begins with it then no longer
 * compiles.
 */
export type ValueName = PageValues[keyof PageValues]
/**
 * One type for every name, whichever page takes it: the table governs names, not shapes. `id` may
 * be a number in one call and a string in another, and `object` lets arrays through as well as
 * records. A screen that reads a value therefore has to know or check what it got. Since each name
 * is optional, a value that is left out is no error either.
 */
export type Values = { [N in ValueName]?: string | number | boolean | object }

/**
 * Gives the names in the row of a page, or `never` for a route that is no key of the table;
 * `Query` then finds no name that fits and answers each with its sentence. For
 * `/pages/herdsman/cn/home/footprint` the result is `'id'`, so `id` may be given and `type` may
 * not. A union of routes is looked up one by one and the results are joined: with
 * `/pages/msg/livestockListOne` added, `id` and `type` both pass, even together. The condition is
 * also what allows `PageValues[R]`, as not every `R` is a key.
 */
type Taken<R> = R extends keyof PageValues ? PageValues[R] : never

/** What a page may be opened with. The compiler answers any other value with these words. */
export type Query<R extends Route = Route> = { [N in ValueName]?: N extends Taken<R> ? Values[N] : 'first name it in the row of its page' }

/**
 * Second names of values, which every page reads too: stored links, pushes and cards hold them. The addresses of the pages in
 * their rows are written with them.
 */
export const otherNames: [ValueName, string, ...Route[]][] = [
  ['prePage', 'type', '/pages/herdsman/cn/home/classify'],
  ['releaseInfoId', 'releaseId', '/pages/herdsman/mn/post/tube'],
  ['releaseInfoId', 'id', '/pages/herdsman/mn/post/footprint'],
  ['info', 'cnInfo', '/pages/herdsman/cn/post/editrelease'],
  ['info', 'mnInfo', '/pages/herdsman/mn/post/editrelease'],
  ['item', 'member', '/pages/pasture/mn/My/member/show'],
  ['item', 'breadingAear', '/pages/pasture/mn/My/breedArea/detail'],
  ['item', 'entity', '/pages/pasture/mn/Raise/editArchiveItem'],
  ['livestock', 'entity', '/pages/pasture/mn/Raise/recordWeight', '/pages/pasture/mn/Raise/archiveDetail'],
  ['livestockId', 'id', '/pages/pasture/cn/livestock/breedingArchivesDetail'],
  ['lifeDataId', 'id', '/pages/pasture/cn/Raise/implement', '/pages/pasture/cn/Raise/impdock'],
  ['viewType', 'actionType', '/pages/pasture/mn/share/livestock/groups', '/pages/pasture/mn/share/livestock/groupItems'],
  [
    'viewType',
    'type',
    '/pages/pasture/cn/MyAnimal/lives',
    '/pages/pasture/mn/share/livestock/selector',
    '/pages/pasture/cn/MyAnimal/lifeArchivesGroupChoose',
    '/pages/pasture/cn/MyAnimal/selectLivestockItem',
    '/pages/pasture/cn/Raise/impdock',
    '/pages/pasture/mn/share/livestock/selected',
  ],
  ['livestockTypeId', 'typeId', '/pages/pasture/cn/Raise/impdock'],
  ['livestockTypeId', 'type'],
  ['livestockVarietyId', 'varietyId', '/pages/pasture/cn/Raise/impdock'],
  ['group', 'groupInfo'],
  ['list', 'livestockIds'],
]
