/**
 * Gives the unit of a sum in both page languages.
 */
export const texts = {
  yuan: { cn: '元', mn: 'ᠲᠥᠭᠥᠷᠢᠭ' },
}
