/** Which part of its full weight an animal has at an age in days. */
export const grown = (age: number) => 1 - 0.85 * Math.exp(-age / 160)
