/*
 * Pairs Chinese and Mongolian wording for choosing what to send in a chat; only `evaluated` has
 * both languages written here, the others draw on the dictionaries.
 */
import { pasture } from '@/common/texts/pasture'
import { words } from '@/common/texts/words'

export const pickerTexts = {
  products: { cn: '商品列表', mn: words.productList.mn },
  askSendProduct: words.askSendProduct,
  askablePosts: words.listOfProductsToBeEvaluated,
  askSendRequest: words.askSendEvaluationRequest,
  sendRequest: words.sendEvaluationRequest,
  evaluated: { cn: '已评价', mn: 'ᠦᠨᠡᠯᠡᠭᠰᠡᠨ' },
  purchases: { cn: '松格采购信息列表', mn: words.purchaseInformation.mn },
  sales: { cn: '牲畜列表', mn: pasture.mySale.mn },
  heads: { cn: '只', mn: pasture.a.mn },
}
