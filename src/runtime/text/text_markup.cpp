/*
 * Turns marked-up UTF-8 text into characters with one format each, and such characters back into
 * markup. On the way in, readMarkup() stops at "<" and "&": plain stretches and entities are
 * appended in the format in force, while tags change that format through a list of open tags. The
 * line break after a paragraph is held back until more text follows. On the way out, neighbours
 * that share a format object share their tags, and a paragraph's end followed by "<br/>" reads
 * back as a single line break.
 */
#include "runtime/text/text_markup.h"

#include "runtime/core/utf8.h"

namespace {
struct MarkupTag {
  std::string name;
  bool closes = false;
  TextFormat format;
};

std::string lower(std::string text) {
  for (char& c : text) c = char(tolower(uint8_t(c)));
  return text;
}

void readAttribute(MarkupTag& tag, const std::string& key, const std::string& value) {
  // The "#" is optional. An empty value gives 0, because value[0] is then the terminating null.
  if (key == "color") tag.format.colour = uint32_t(strtoul(value.c_str() + (value[0] == '#'), nullptr, 16)) & 0xFFFFFF;
  if (key == "align") tag.format.align = lower(value);
  if (key == "size")
    if (double size = strtod(value.c_str(), nullptr); size >= 1 && size < 1000) tag.format.size = size;
}

MarkupTag readTag(const std::string& inside) {
  MarkupTag tag;
  size_t i = inside[0] == '/';
  tag.closes = i == 1;
  auto word = [&] {
    size_t from = i;
    while (i < inside.size() && isalnum(uint8_t(inside[i]))) ++i;
    return lower(inside.substr(from, i - from));
  };
  tag.name = word();
  while (i < inside.size()) {
    std::string key = word();
    // No word begins here, as at a space, a slash or the quote that ended the last value. Without
    // the step forward, the loop would never end.
    if (key.empty()) {
      ++i;
      continue;
    }
    size_t sign = inside.find_first_not_of(' ', i);
    if (sign == std::string::npos || inside[sign] != '=') continue;
    size_t from = inside.find_first_not_of(' ', sign + 1);
    if (from == std::string::npos) break;
    bool quoted = inside[from] == '"' || inside[from] == '\'';
    i = quoted ? inside.find(inside[from], from + 1) : inside.find(' ', from);
    // A value without its closing quote, or an unquoted one at the end, runs to the end of the
    // tag.
    i = std::min(i, inside.size());
    readAttribute(tag, key, inside.substr(from + quoted, i - from - quoted));
  }
  if (tag.name == "b") tag.format.bold = true;
  if (tag.name == "center") tag.format.align = "center";
  return tag;
}

// Returns the character for an entity such as "&lt;", given without "&" and ";", or 0 if it is unknown.
char32_t readEntity(const std::string& name) {
  static const std::pair<const char*, char32_t> known[] = {{"lt", '<'},   {"gt", '>'},    {"amp", '&'},
                                                           {"quot", '"'}, {"apos", '\''}, {"nbsp", ' '}};
  for (auto& [text, c] : known)
    if (name == text) return c;
  // Numeric entities: "#233" and "#xe9" both give 233. Surrogates and codes above 0x10FFFF count
  // as unknown.
  if (name.size() < 2 || name[0] != '#') return 0;
  bool hex = name[1] == 'x';
  auto code = strtoul(name.c_str() + 1 + hex, nullptr, hex ? 16 : 10);
  return code <= 0x10FFFF && (code < 0xD800 || code > 0xDFFF) ? char32_t(code) : 0;
}

struct MarkupReader {
  MarkedText to;
  std::vector<MarkupTag> open;
  TextFormat format;
  bool breakDue = false;  // a paragraph has ended, so the next text begins on a new line

  void add(const std::u32string& text) {
    if (text.empty()) return;
    // The flag is cleared before the nested call, which would otherwise call itself forever.
    if (std::exchange(breakDue, false)) add(U"\n");
    to.characters += text;
    to.formats.resize(to.characters.size(), format);
  }
  void take(const MarkupTag& tag) {
    bool paragraph = tag.name == "p" || tag.name == "center";
    if (tag.name == "br") {
      breakDue = false;
      add(U"\n");
      return;
    }
    // Start and end of a paragraph set the same flag, so "<p>a</p><p>b</p>" becomes "a\nb", with
    // one break between and none at the end.
    if (paragraph && !to.characters.empty() && to.characters.back() != '\n') breakDue = true;
    // A closing tag removes the innermost open tag of its name. Tags opened after that one stay in
    // force, and a closing tag without a partner is ignored.
    if (!tag.closes)
      open.push_back(tag);
    else if (auto at = std::find_if(open.rbegin(), open.rend(), [&](auto& o) { return o.name == tag.name; });
             at != open.rend())
      open.erase(std::next(at).base());
    // Built anew from the outermost tag inwards, so inner tags win and closing one brings back
    // what it covered.
    format = {};
    for (auto& one : open) format = format.with(one.format);
  }
};
}  // namespace

MarkedText readMarkup(const std::string& html) {
  MarkupReader reader;
  for (size_t i = 0; i < html.size();) {
    size_t next = std::min(html.find_first_of("<&", i), html.size());
    reader.add(fromUtf8(html.substr(i, next - i)));
    i = next;
    if (i == html.size()) break;
    size_t end = html.find(html[i] == '<' ? '>' : ';', i);
    std::string inside = end == std::string::npos ? "" : html.substr(i + 1, end - i - 1);
    char32_t entity = html[i] == '&' ? readEntity(inside) : 0;
    if (entity)
      reader.add({entity});
    else if (html[i] == '<' && !inside.empty() && (isalpha(uint8_t(inside[0])) || inside[0] == '/'))
      reader.take(readTag(inside));
    else {
      reader.add({char32_t(html[i])});  // this "<" or "&" isn't markup, so it is shown
      // Only this one character is used up, so markup right after it is still found.
      end = i;
    }
    i = end + 1;
  }
  return std::move(reader.to);
}

// Needs a format for each character, with align, size, colour and bold set. Formats are told apart
// by address, so equal ones in separate objects at most cost extra tags.
std::string writeMarkup(const std::u32string& characters, const std::vector<const TextFormat*>& formats,
                        const TextFormat& base) {
  std::string html, closeFormat, closeParagraph;
  const TextFormat* last = nullptr;
  for (size_t i = 0; i < characters.size(); ++i) {
    char32_t c = characters[i];
    auto& format = *formats[i];
    if (c == '\n' || &format != last) html += std::exchange(closeFormat, {});
    if (c == '\n') {
      html += std::exchange(closeParagraph, {}) + "<br/>";
      // The tags of this line are closed, so the next line must open its own even if the format
      // stays the same.
      last = nullptr;
      continue;
    }
    // The first character of a line decides the alignment of the whole line.
    if ((i == 0 || characters[i - 1] == '\n') && format.align != base.align) {
      html += "<p align='" + *format.align + "'>";
      closeParagraph = "</p>";
    }
    if (&format != last) {
      std::string attributes;
      char value[32];
      if (format.colour != base.colour) {
        snprintf(value, sizeof value, " color='#%06x'", *format.colour);
        attributes += value;
      }
      if (format.size != base.size) {
        snprintf(value, sizeof value, " size='%g'", *format.size);
        attributes += value;
      }
      bool bold = *format.bold && !*base.bold;
      html += (attributes.empty() ? "" : "<font" + attributes + ">") + (bold ? "<b>" : "");
      closeFormat = std::string(bold ? "</b>" : "") + (attributes.empty() ? "" : "</font>");
      last = &format;
    }
    html += c == '<' ? "&lt;" : c == '>' ? "&gt;" : c == '&' ? "&amp;" : toUtf8(c);
  }
  return html + closeFormat + closeParagraph;
}
