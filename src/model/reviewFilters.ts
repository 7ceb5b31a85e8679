/** The five ways to look at reviews of a post or a pasture, in their order: all, with pictures, good, middling, bad. */
export const reviewFilters = [
  { havePicture: 0, scoreType: 0 },
  { havePicture: 1, scoreType: 0 },
  { havePicture: 0, scoreType: 3 },
  { havePicture: 0, scoreType: 2 },
  { havePicture: 0, scoreType: 1 },
] as const
