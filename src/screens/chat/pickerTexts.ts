import { pasture } from '@/common/texts/pasture'
import { words } from '@/common/texts/words'

export const pickerTexts = {
  products: { cn: '商品列表', mn: words.productList.mn },
  askSendProduct: words.askSendProduct,
  askablePosts: words.listOfProductsToBeEvaluated,
  askSendRequest: words.askSendEvaluationRequest,
  evaluated: { cn: '已评价', mn: 'ᠦᠨᠡᠯᠡᠭᠰᠡᠨ' },
  purchases: { cn: '松格采购信息列表', mn: words.purchaseInformation.mn },
  sales: { cn: '牲畜列表', mn: pasture.mySale.mn },
  noLimit: pasture.noLimit,
  heads: { cn: '只', mn: pasture.a.mn },
  /** With the yuan a head */
  deposit: { cn: '订金：%1元/只', mn: `${pasture.deposit.mn}᠄ %1${pasture.yuan.mn}/${pasture.a.mn.trim()}` },
  /** With the yuan a kg */
  price: { cn: '单价：%1元/kg', mn: `${pasture.unitPrice.mn}᠄ %1${pasture.yuan.mn}/kg` },
  closing: { cn: '收栏时间：%1', mn: `${words.closingTime.mn}᠄ %1` },
  lack: { cn: '缺：%1', mn: `${pasture.lack.mn}᠄ %1` },
}
