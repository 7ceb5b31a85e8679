import { general } from './texts/general'

/** Codes of the provinces; 91 is abroad. */
const provinces = '11 12 13 14 15 21 22 23 31 32 33 34 35 36 37 41 42 43 44 45 46 50 51 52 53 54 61 62 63 64 65 71 81 82 91'.split(' ')

/** Region, day of birth, order number and check character. */
const shape = /^\d{6}(18|19|20)\d{2}(0[1-9]|1[0-2])(0[1-9]|[12]\d|3[01])\d{3}[\dX]$/i

const weights = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2]

/** Whether a text is a resident identity number, to its check character. */
export function IdentityCode(number: string): boolean {
  if (!shape.test(number) || !provinces.includes(number.slice(0, 2))) return false
  const sum = weights.reduce((total, weight, at) => total + weight * Number(number[at]), 0)
  return number[17]!.toUpperCase() === '10X98765432'[sum % 11]
}

/** What to say of a number that was filled in; nothing when it is right. */
export const wrongIdNumber = (number: string) => !IdentityCode(number) && general.wrongIdNumber

/** An identity number as it is shown: 150*********01X. What is no such number stays as it is. */
export const maskIdNumber = (number = '') => number.replace(/^(.{3})\d+(.{3})$/, '$1*********$2')
