/*
 * Turns attribute texts into the values of SvgStyle, SvgColour and Matrix. eachSvgProperty() hands
 * the properties of an element to a callback; SvgStyle::take() handles fill and stroke itself and
 * passes the rest to takePlain(). An element's style starts as a copy of its group's, so a
 * property that isn't mentioned stays inherited. Numbers are read with NumberList, and the
 * functions that can fail return false so that the caller can report the element.
 */
#include "workshop/svg/style.h"

#include "workshop/svg/path_data.h"

// Units other than % are ignored here; inPixels() checks them. With `whole` = 200, "50%" gives
// 100, and with the default of 1 it gives 0.5, as opacities need. Returns `otherwise` if no number
// comes first.
double readLength(std::string_view text, double otherwise, double whole) {
  NumberList in(text);
  double number;
  if (!in.next(number)) return otherwise;
  return text.find('%') == text.npos ? number : number / 100 * whole;
}

// Looks only at the end of the text: "12px" and "12." pass, "12em" and "50%" don't. An empty text
// passes, so a missing attribute isn't an error.
bool inPixels(std::string_view length) {
  while (length.ends_with(' ')) length.remove_suffix(1);
  if (length.ends_with("px")) length.remove_suffix(2);
  return length.empty() || (length.back() >= '0' && length.back() <= '9') || length.back() == '.';
}

const char* svgRemedy(std::string_view name, std::string_view value) {
  struct Unknown {
    std::string_view name, plain;  // `plain`: value without an effect
    const char* remedy;
  };
  constexpr auto PATHS = "convert it to paths", GRADIENT = "draw soft edges with a gradient",
                 STYLES = "export with presentation attributes";
  static constexpr Unknown all[] = {{"filter", "none", GRADIENT},
                                    {"mask", "none", "cut it with a clip-path"},
                                    {"marker", "none", PATHS},
                                    {"marker-start", "none", PATHS},
                                    {"marker-mid", "none", PATHS},
                                    {"marker-end", "none", PATHS},
                                    {"mix-blend-mode", "normal", "mix the colours by opacity"},
                                    {"class", "", STYLES},
                                    {"font", "", "give font-size and font-weight for themselves"},
                                    {"shape-inside", "none", "give the text a width and a height"},
                                    {"writing-mode", "horizontal-tb", PATHS}};
  // "lr-tb" and "lr" are older spellings of the horizontal writing mode and count as plain too.
  for (auto& one : all)
    if (one.name == name) return value == one.plain || value == "lr-tb" || value == "lr" ? nullptr : one.remedy;
  return nullptr;
}

bool SvgColour::read(std::string_view text) {
  static constexpr std::pair<std::string_view, uint32_t> names[] = {
      {"black", 0x000000}, {"white", 0xffffff}, {"red", 0xff0000},    {"green", 0x008000}, {"blue", 0x0000ff},
      {"gray", 0x808080},  {"grey", 0x808080},  {"yellow", 0xffff00}, {"orange", 0xffa500}};
  // Works on a separate value and copies it at the end, so a return in between changes nothing.
  // Success also resets opacity and gradient.
  SvgColour result{RGB};
  if (text == "none" || text == "transparent") {
    result.kind = NONE;
  } else if (text == "currentColor") {
    result.kind = CURRENT;
  } else if (text.starts_with('#')) {
    auto digits = text.substr(1);
    if (digits.size() != 3 && digits.size() != 6) return false;
    for (char c : digits) {
      int digit = c >= '0' && c <= '9' ? c - '0' : (c | 32) >= 'a' && (c | 32) <= 'f' ? (c | 32) - 'a' + 10 : -1;
      if (digit < 0) return false;
      result.rgb = result.rgb << 4 | uint32_t(digit);
      // A short colour doubles its digits: "#f80" grows from ff to ff88 to ff8800.
      if (digits.size() == 3) result.rgb = result.rgb << 4 | uint32_t(digit);
    }
  } else if (text.starts_with("rgb(")) {
    NumberList in(text.substr(4));
    for (int i = 0; i < 3; ++i) {
      double part;
      // Percentages fail here at the second part, because NumberList doesn't skip the '%' that
      // follows the first.
      if (!in.next(part)) return false;
      result.rgb = result.rgb << 8 | uint32_t(std::clamp(part, 0.0, 255.0));
    }
  } else {
    auto at = std::find_if(std::begin(names), std::end(names), [&](auto& one) { return one.first == text; });
    if (at == std::end(names)) return false;
    result.rgb = at->second;
  }
  *this = result;
  return true;
}

bool SvgStyle::takePlain(std::string_view name, std::string_view value) {
  auto number = [&](double& into, double low = -1e6) {
    double read = readLength(value, std::nan(""));
    // A text without a number gives NaN, for which `read >= low` is false. Written as `read <
    // low`, the test would let it pass. On failure the inherited value stays.
    if (!(read >= low) || !inPixels(value)) return false;
    into = read;
    return true;
  };
  if (name == "color") {
    SvgColour colour;
    if (!colour.read(value)) return false;
    // "currentColor" means the inherited colour here, so nothing changes.
    if (colour.kind == SvgColour::RGB) color = colour.rgb;
  } else if (name == "fill-opacity") {
    return number(fillOpacity, 0);
  } else if (name == "stroke-opacity") {
    return number(strokeOpacity, 0);
  } else if (name == "stroke-width") {
    return number(strokeWidth, 0);
  } else if (name == "stroke-linecap") {
    // An unknown word counts as the default, without an error. The same holds for joins, anchors
    // and the fill rule.
    cap = value == "round" ? Outline::ROUND_CAP : value == "square" ? Outline::SQUARE : Outline::BUTT;
  } else if (name == "stroke-linejoin") {
    join = value == "round" ? Outline::ROUND_JOIN : value == "bevel" ? Outline::BEVEL : Outline::MITER;
  } else if (name == "stroke-dashoffset") {
    return number(dashOffset);
  } else if (name == "stroke-dasharray") {
    std::vector<double> read;
    double length, sum = 0;
    if (value != "none")
      for (NumberList in(value); in.next(length); sum += length) {
        // Tested before the length is added, so up to 21 lengths are accepted.
        if (length < 0 || read.size() > 20) return false;
        read.push_back(length);
      }
    // A pattern of practically no length means a solid line, as does "none", which also removes
    // inherited dashes.
    dashes = sum > 0.01 ? std::move(read) : std::vector<double>();
  } else if (name == "fill-rule") {
    evenOdd = value == "evenodd";
  } else if (name == "paint-order") {
    // A missing word is at npos, behind everything: "stroke" alone puts the stroke first, and
    // "normal" doesn't.
    strokeFirst = value.find("stroke") < value.find("fill");
  } else if (name == "visibility") {
    hidden = value != "visible";
  } else if (name == "font-size") {
    return number(fontSize, 1) && fontSize <= 400;
  } else if (name == "letter-spacing") {
    return number(letterSpacing);
  } else if (name == "font-weight") {
    // Words without a number, such as "normal", count as 400.
    bold = value == "bold" || value == "bolder" || readLength(value, 400) >= 600;
  } else if (name == "text-anchor") {
    anchor = value == "middle" ? MIDDLE : value == "end" ? END : START;
  }
  return true;
}

// Multiplies from left to right, so the last transform in the text is applied to a point first:
// "translate(3 4) rotate(30)" rotates, then moves. `into` is written only if the whole text could
// be read. An empty text gives the identity.
bool readTransform(std::string_view text, Matrix& into) {
  Matrix all;
  while (true) {
    auto begin = text.find_first_not_of(" ,\t\r\n");
    if (begin == text.npos) break;
    auto open = text.find('(', begin), close = text.find(')', begin);
    if (open == text.npos || close == text.npos || close < open) return false;
    auto name = text.substr(begin, open - begin);
    // Numbers that aren't given stay 0: translate(5) moves along x only, and rotate(30) turns
    // around the origin.
    double n[6] = {};
    int count = 0;
    for (NumberList in(text.substr(open + 1, close - open - 1)); count < 6 && in.next(n[count]);) ++count;
    text.remove_prefix(close + 1);
    while (name.ends_with(' ')) name.remove_suffix(1);
    if (count == 0) return false;
    if (name == "translate") {
      all = all * Matrix{1, 0, 0, 1, n[0], n[1]};
    } else if (name == "scale") {
      all = all * Matrix{n[0], 0, 0, count > 1 ? n[1] : n[0], 0, 0};
    } else if (name == "rotate") {
      double c = std::cos(n[0] * DEGREE), s = std::sin(n[0] * DEGREE);
      // Read from the right: moves the centre n[1], n[2] to the origin, rotates, and moves it
      // back.
      all = all * Matrix{1, 0, 0, 1, n[1], n[2]} * Matrix{c, s, -s, c, 0, 0} * Matrix{1, 0, 0, 1, -n[1], -n[2]};
    } else if (name == "skewX") {
      all = all * Matrix{1, 0, std::tan(n[0] * DEGREE), 1, 0, 0};
    } else if (name == "skewY") {
      all = all * Matrix{1, std::tan(n[0] * DEGREE), 0, 1, 0, 0};
    } else if (name == "matrix" && count == 6) {
      all = all * Matrix{n[0], n[1], n[2], n[3], n[4], n[5]};
    } else {
      return false;
    }
  }
  into = all;
  return true;
}

// The properties of "style" come after the attributes. A callback that stores values thus lets
// "style" win if both name the same property.
void eachSvgProperty(pugi::xml_node node, const std::function<void(std::string_view, std::string_view)>& take) {
  for (auto attribute : node.attributes())
    if (std::string_view(attribute.name()) != "style") take(attribute.name(), attribute.value());
  for (std::string_view rest = node.attribute("style").value(); !rest.empty();) {
    // Both ends are limited, so the last property needs no semicolon. A piece without a colon is
    // skipped.
    auto end = std::min(rest.find(';'), rest.size());
    auto colon = std::min(rest.find(':'), end);
    auto trim = [](std::string_view text) {
      while (!text.empty() && text.front() >= 0 && text.front() <= ' ') text.remove_prefix(1);
      while (!text.empty() && text.back() >= 0 && text.back() <= ' ') text.remove_suffix(1);
      return text;
    };
    if (colon < end) take(trim(rest.substr(0, colon)), trim(rest.substr(colon + 1, end - colon - 1)));
    rest.remove_prefix(std::min(end + 1, rest.size()));
  }
}

// Prefers the plain href to the older xlink:href. The view points into the document and is empty
// if the node has neither.
std::string_view svgReference(pugi::xml_node node) {
  auto link = node.attribute("href");
  return (link ? link : node.attribute("xlink:href")).value();
}
