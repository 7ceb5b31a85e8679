/**
 * Holds the bilingual label for opening something in the browser.
 */
export const texts = {
  openOutside: { cn: '在浏览器中打开', mn: 'ᠦᠵᠡᠭᠦᠷ ᠢᠶᠡᠷ ᠨᠡᠭᠡᠭᠡᠭᠡᠷᠡᠢ' },
}
