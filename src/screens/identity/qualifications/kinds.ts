/** Kinds of posts that can be published, with their pictures. */
export const kinds = [
  ['car', 'ᠲᠡᠭᠡᠭᠡᠪᠦᠷᠢ'],
  ['cow', 'ᠮᠠᠯ ᠠᠵᠤ ᠠᠬᠤᠢ'],
  ['freezer', 'ᠬᠦᠢᠲᠡᠨ ᠬᠦᠮᠦᠷᠭᠡ'],
  ['grass', 'ᠪᠡᠯᠴᠢᠭᠡᠷ'],
  ['law', 'ᠬᠠᠤᠯᠢ ᠴᠠᠭᠠᠵᠢ'],
  ['pic', 'ᠮᠠᠯ ᠤᠨ ᠡᠮᠴᠢ'],
  ['syringe', 'ᠬᠡᠭᠡᠯᠲᠦᠭᠦᠯᠦᠭᠴᠢ'],
  ['travel', 'ᠵᠤᠭᠠᠴᠢᠯ'],
  ['worker', 'ᠬᠦᠳᠡᠯᠮᠦᠷᠢ ᠬᠦᠴᠦ'],
  ['others', 'ᠪᠤᠰᠤᠳ'],
] as const

export const heading = 'ᠪᠡᠯᠴᠢᠭᠡᠷ ᠬᠠᠳᠤᠯᠠᠩ'
