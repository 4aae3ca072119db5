#include "runtime/pixels/font.h"

#include <ft2build.h>

#include <unordered_map>

#include FT_FREETYPE_H
#include FT_ADVANCES_H
#include FT_OUTLINE_H
#include FT_STROKER_H

#include "runtime/core/log.h"
#include "runtime/text/text_field.h"

namespace {
// How much thicker bold lines are, in ems. The font has no bold style of its own.
constexpr double BOLD = 0.055;
constexpr size_t MOST_BYTES = 16u << 20;  // limit for cached glyph pictures; when it is exceeded, all are freed
constexpr float LARGEST_GLYPH = 2048;     // side in pixels, including the edge; larger glyphs stay blank

const char* const PLACES[] = {"/usr/share/fonts/truetype/wqy/wqy-microhei.ttc",
                              "/usr/share/fonts/wqy-microhei/wqy-microhei.ttc",
                              "/usr/share/fonts/wenquanyi/wqy-microhei/wqy-microhei.ttc",
                              "/usr/share/fonts/opentype/noto/NotoSansCJK-Regular.ttc",
                              "/system/fonts/NotoSansCJK-Regular.ttc",
                              "/system/fonts/DroidSansFallback.ttf",
                              "/System/Library/Fonts/PingFang.ttc"};

struct StyleHash {
  size_t operator()(const GlyphStyle& s) const {
    size_t hash = s.character * 8u + s.quarter * 2u + s.bold;
    for (float part : {s.width, s.height, s.edge}) hash = hash * 0x9E3779B97F4A7C15u + std::hash<float>()(part);
    return hash;
  }
};

struct Face {
  FT_Library library = nullptr;
  FT_Face face = nullptr;  // null: all characters are shown as boxes
  FT_Stroker stroker = nullptr;
  float width = 0, height = 0;  // the size to which the face is currently set
  std::unordered_map<char32_t, double> advances;
  std::unordered_map<GlyphStyle, GlyphPicture, StyleHash> pictures;
  size_t bytes = 0;
  int version = 0;

  Face() {
    FT_Init_FreeType(&library);
    FT_Stroker_New(library, &stroker);
    if (!TextField::fontFile.empty() && !open(TextField::fontFile))
      logLine("【字体】", "无法读取字体文件", TextField::fontFile);
    for (auto place : PLACES)
      if (face || open(place)) return;
    logLine("【字体】", "找不到中文字体，文字显示为方框。请安装 fonts-wqy-microhei，或在设置中指定字体文件");
  }
  ~Face() {
    FT_Stroker_Done(stroker);
    FT_Done_FreeType(library);
  }
  Face(const Face&) = delete;
  bool open(const std::string& file) { return !FT_New_Face(library, file.c_str(), 0, &face); }
};

Face& font() {
  static Face one;
  return one;
}

GlyphPicture drawBox(const GlyphStyle& style) {
  int width = int(style.width * 0.8f), height = int(style.height * 0.8f), line = std::max(1, int(style.height / 16));
  GlyphPicture picture{int(style.width * 0.1f), height, width, height, std::vector<uint8_t>(size_t(width * height))};
  for (int y = 0; y < height; ++y)
    for (int x = 0; x < width; ++x)
      if (std::min({x, y, width - 1 - x, height - 1 - y}) < line) picture.cover[size_t(y * width + x)] = 255;
  return picture;
}

// Returns by how many ems the letter's lines can be thickened without running together. Letters with many lines, such
// as complex Chinese characters, have less room.
Point growth(const FT_Outline& letter, const GlyphStyle& style) {
  double across = 0, down = 0;  // total horizontal and vertical length of the letter's edges, in ems
  for (int contour = 0, from = 0; contour < letter.n_contours; from = letter.contours[contour++] + 1)
    for (int i = from, last = letter.contours[contour]; i <= last; ++i) {
      auto a = letter.points[i], b = letter.points[i == last ? from : i + 1];
      across += double(std::abs(b.x - a.x)) / 64 / style.width;
      down += double(std::abs(b.y - a.y)) / 64 / style.height;
    }
  auto room = [](double edges) { return BOLD * std::clamp((12 - edges) / 8, 0.15, 1.0); };
  return {room(down), room(across)};
}

GlyphPicture cover(FT_Outline& outline) {
  FT_BBox box;  // in 64ths of a pixel
  FT_Outline_Get_CBox(&outline, &box);
  GlyphPicture picture;
  picture.left = int(box.xMin >> 6);
  picture.top = int((box.yMax + 63) >> 6);
  picture.width = int((box.xMax + 63) >> 6) - picture.left;
  picture.height = picture.top - int(box.yMin >> 6);
  if (picture.width > 2 * LARGEST_GLYPH || picture.height > 2 * LARGEST_GLYPH) return {};
  picture.cover.resize(size_t(picture.width) * size_t(picture.height));
  FT_Bitmap bitmap{};
  bitmap.rows = unsigned(picture.height);
  bitmap.width = unsigned(picture.width);
  bitmap.pitch = picture.width;
  bitmap.buffer = picture.cover.data();
  bitmap.num_grays = 256;
  bitmap.pixel_mode = FT_PIXEL_MODE_GRAY;
  FT_Outline_Translate(&outline, -picture.left * 64, (picture.height - picture.top) * 64);
  FT_Outline_Get_Bitmap(font().library, &outline, &bitmap);
  return picture;
}

// Draws the area covered by a round pen whose centre follows the letter's outline, and everything inside.
GlyphPicture coverEdge(FT_Outline& letter, const GlyphStyle& style) {
  auto& f = font();
  // The stroker only supports round pens. So if the text is squeezed, the letter is stretched before and squeezed
  // afterwards.
  FT_Matrix stretch{0x10000, 0, 0, FT_Fixed(style.width / style.height * 0x10000)};
  FT_Matrix back{0x10000, 0, 0, FT_Fixed(style.height / style.width * 0x10000)};
  FT_Outline_Transform(&letter, &stretch);
  FT_Stroker_Set(f.stroker, std::lround(style.edge * style.width * 32), FT_STROKER_LINECAP_ROUND,
                 FT_STROKER_LINEJOIN_ROUND, 0);
  auto outside = FT_Outline_GetOutsideBorder(&letter);
  FT_UInt points = 0, contours = 0;
  FT_Outline edge;
  if (FT_Stroker_ParseOutline(f.stroker, &letter, false) ||
      FT_Stroker_GetBorderCounts(f.stroker, outside, &points, &contours) ||
      FT_Outline_New(f.library, points, FT_Int(contours), &edge))
    return {};
  edge.n_points = 0;
  edge.n_contours = 0;
  FT_Stroker_ExportBorder(f.stroker, outside, &edge);
  FT_Outline_Transform(&edge, &back);
  auto picture = cover(edge);
  FT_Outline_Done(f.library, &edge);
  return picture;
}

GlyphPicture draw(const GlyphStyle& style) {
  auto& f = font();
  // Skips letters that are too large. This can't be checked when the art is loaded, because the size also depends on
  // the scales of all nodes above the text.
  if (!(std::max(style.width, style.height) * (1 + style.edge) < LARGEST_GLYPH)) return {};
  if (!f.face) return drawBox(style);
  if (f.width != style.width || f.height != style.height) {
    FT_Set_Char_Size(f.face, std::max(1L, std::lround(style.width * 64)), std::max(1L, std::lround(style.height * 64)),
                     72, 72);
    f.width = style.width;
    f.height = style.height;
  }
  if (FT_Load_Char(f.face, style.character, FT_LOAD_NO_BITMAP | FT_LOAD_TARGET_LIGHT) ||
      f.face->glyph->format != FT_GLYPH_FORMAT_OUTLINE || f.face->glyph->outline.n_points == 0)
    return {};
  FT_Outline& letter = f.face->glyph->outline;
  FT_Outline_Translate(&letter, style.quarter * 16, 0);
  if (style.bold) {
    Point by = growth(letter, style);
    FT_Pos across = std::lround(by.x * style.width * 64), down = std::lround(by.y * style.height * 64);
    FT_Outline_EmboldenXY(&letter, across, down);
    FT_Outline_Translate(&letter, -across / 2, -down / 2);
  }
  return style.edge > 0 ? coverEdge(letter, style) : cover(letter);
}
}  // namespace

double Font::ascent() { return font().face ? double(font().face->ascender) / font().face->units_per_EM : 0.9; }
double Font::descent() { return font().face ? -double(font().face->descender) / font().face->units_per_EM : 0.2; }

double Font::advance(char32_t character, bool bold) {
  auto& f = font();
  if (!f.face) return 1;
  auto [at, fresh] = f.advances.try_emplace(character);
  // Doesn't read the glyph, because the web page may not have downloaded it yet.
  FT_Fixed units = 0;
  if (fresh && !FT_Get_Advance(f.face, FT_Get_Char_Index(f.face, character), FT_LOAD_NO_SCALE, &units))
    at->second = double(units) / f.face->units_per_EM;
  // Bold letters are wider, except Chinese characters, which stay square.
  return at->second + (bold && at->second < 1 ? BOLD / 2 : 0);
}

// Without a font, all text is shown as boxes, and any character may be typed.
bool Font::has(char32_t character) { return !font().face || FT_Get_Char_Index(font().face, character) != 0; }

const GlyphPicture& Font::picture(const GlyphStyle& style) {
  auto& f = font();
  if (auto known = f.pictures.find(style); known != f.pictures.end()) return known->second;
  if (f.bytes > MOST_BYTES) forgetPictures();
  auto& fresh = f.pictures.emplace(style, draw(style)).first->second;
  f.bytes += fresh.cover.size() + sizeof(GlyphPicture);
  return fresh;
}

void Font::forgetPictures() {
  font().pictures.clear();
  font().bytes = 0;
}

void Font::reread() {
  forgetPictures();
  ++font().version;
}
int Font::version() { return font().version; }

void Font::stamp(Pixels& target, const GlyphPicture& glyph, int x, int baseline, uint32_t rgb) {
  x += glyph.left;
  int y = baseline - glyph.top;
  int from = std::max(0, -x), to = std::min(glyph.width, target.width - x);
  auto part = [](uint32_t value, uint32_t by) { return (value * by + 127) / 255; };
  for (int row = std::max(0, -y); row < std::min(glyph.height, target.height - y); ++row) {
    auto cover = glyph.cover.data() + row * glyph.width;
    auto pixels = target.row(y + row) + x;
    for (int i = from; i < to; ++i) {
      uint32_t a = cover[i], rest = 255 - a, below = pixels[i];
      if (a == 0) continue;
      pixels[i] = (a + part(below >> 24, rest)) << 24 |
                  (part(rgb >> 16 & 255, a) + part(below >> 16 & 255, rest)) << 16 |
                  (part(rgb >> 8 & 255, a) + part(below >> 8 & 255, rest)) << 8 |
                  (part(rgb & 255, a) + part(below & 255, rest));
    }
  }
}
