#!/usr/bin/python3
"""Writes the part of a font that the game's own texts need: first_glyphs.py FONT TARGET [FOLDER OR FILE…].

The copy has the size and the tables of the font, but most glyphs are overwritten with GAP, so that it compresses well. The
page downloads the whole font if such a glyph is needed (web/page/files.js)."""
import os
import sys

from fontTools.ttLib import TTCollection

GAP = 0xEE
# The copy always contains these characters, because FreeType measures them to align all Chinese characters to pixels.
MODELS = (
    "他们你來們到和地对對就席我时時會来為能舰說说这這齊军同已愿既星是景民照现現理用置要軍那配里開雷露面顾"
    "个为人以個大有主些因它想意生當看着者自著裡过还进進過道還田囗"
)

font, target, *sources = sys.argv[1:]
characters = set(map(chr, range(0x20, 0x7F))) | set(MODELS)
for source in sources:
    files = [source] if os.path.isfile(source) else [os.path.join(at, f) for at, _, all in os.walk(source) for f in all]
    for file in files:
        try:
            characters |= set(open(file, encoding="utf8").read())
        except UnicodeDecodeError:
            pass  # pictures contain no text

with open(font, "rb") as file:
    content = bytearray(file.read())
face = TTCollection(font, lazy=True).fonts[0]
glyphs, places, start = face["glyf"], face["loca"], face.reader.tables["glyf"].offset
names = face.getBestCmap()
needed = [names[ord(c)] for c in characters if ord(c) in names] + [".notdef"]
kept = set()
while needed:
    name = needed.pop()
    if name in kept:
        continue
    kept.add(name)
    if glyphs[name].isComposite():
        needed += glyphs[name].getComponentNames(glyphs)
for number, name in enumerate(face.getGlyphOrder()):
    if name not in kept:
        content[start + places[number] : start + places[number + 1]] = bytes([GAP]) * (places[number + 1] - places[number])
# Nobody reads the names of the glyphs, which are behind the header of the table "post".
HEADER = 32
for one in TTCollection(font, lazy=True).fonts:
    post = one.reader.tables["post"]
    content[post.offset + HEADER : post.offset + post.length] = bytes(post.length - HEADER)
with open(target, "wb") as file:
    file.write(content)
