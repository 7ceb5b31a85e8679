"""The font behind the title bars' buttons: `fontforge -script art/iconfont.py` (FontForge with Python)."""
import os
import tempfile

import fontforge

HERE = os.path.dirname(os.path.abspath(__file__))
GLYPHS = {
    0xE7CC: 'check',
    0xE8A1: 'plus',
    0xE6F6: 'edit',
    0xE742: 'user-add',
    0xE744: 'document-add',
    0xE75D: 'more',
    0xE78F: 'truck',
    0xE8AA: 'search',
    0xE77E: 'grid',
}

font = fontforge.font()
font.fontname = font.familyname = font.fullname = 'iconfont'
font.encoding = 'UnicodeFull'
font.em = 1024
font.ascent, font.descent = 896, 128

for code, icon in GLYPHS.items():
    with open(os.path.join(HERE, 'icons', icon + '.svg')) as source:
        svg = source.read().replace('currentColor', '#000')
    with tempfile.NamedTemporaryFile('w', suffix='.svg') as outline:
        outline.write(svg)
        outline.flush()
        glyph = font.createChar(code, icon)
        glyph.importOutlines(outline.name)
    glyph.removeOverlap()
    glyph.correctDirection()
    glyph.addExtrema()
    glyph.round()
    glyph.width = 1024

font.generate(os.path.join(HERE, '../src/static/iconfont.ttf'), flags=('no-FFTM-table',))
