#pragma once
// Properties that SVG elements inherit from their groups: colours, lines and fonts.
#include <functional>
#include <pugixml.hpp>
#include <string>
#include <string_view>
#include <vector>

#include "runtime/pixels/drawing.h"

struct SvgColour {
  enum Kind : uint8_t { NONE, RGB, CURRENT, GRADIENT } kind = NONE;  // CURRENT: currentColor
  uint32_t rgb = 0;
  double opacity = 1;
  pugi::xml_node gradient{};
  // Reads "#f80", "#ff8800", "rgb(…)", a common name, "none" or "currentColor". Returns false for anything else, and
  // keeps the old colour.
  bool read(std::string_view text);
};

struct SvgStyle {
  SvgColour fill{SvgColour::RGB}, stroke;
  uint32_t color = 0;
  double fillOpacity = 1, strokeOpacity = 1, strokeWidth = 1, dashOffset = 0;
  std::vector<double> dashes;
  Outline::Cap cap = Outline::BUTT;
  Outline::Join join = Outline::MITER;
  bool evenOdd = false, strokeFirst = false, hidden = false;
  double fontSize = 16, letterSpacing = 0;
  bool bold = false;
  enum Anchor : uint8_t { START, MIDDLE, END } anchor = START;

  bool writesLike(const SvgStyle& other) const {  // true if texts look the same with both styles
    return fontSize == other.fontSize && bold == other.bold && letterSpacing == other.letterSpacing &&
           fill.kind == other.fill.kind && fill.rgb == other.fill.rgb && stroke.kind == other.stroke.kind &&
           stroke.rgb == other.stroke.rgb && strokeWidth == other.strokeWidth;
  }

  // Sets one attribute, or one property of a "style". `find` returns the gradient of a reference. Returns false if the
  // value is invalid. Ignores names that don't affect the look.
  template <class Find>
  bool take(std::string_view name, std::string_view value, Find&& find) {
    if (value == "inherit") return true;
    if (name == "fill" || name == "stroke") {
      auto& colour = name == "fill" ? fill : stroke;
      if (!value.starts_with("url(")) return colour.read(value);
      colour = {SvgColour::GRADIENT};
      colour.gradient = find(value);
      if (!colour.gradient) colour.kind = SvgColour::NONE;
      return !colour.gradient || std::string_view(colour.gradient.name()).ends_with("Gradient");
    }
    return takePlain(name, value);
  }

 private:
  bool takePlain(std::string_view name, std::string_view value);
};

// Calls take(name, value) for each attribute and for each property of the attribute "style".
void eachSvgProperty(pugi::xml_node node, const std::function<void(std::string_view, std::string_view)>& take);
std::string_view svgReference(pugi::xml_node node);  // value of its href

// Reads texts such as "translate(3 4) rotate(30)". Returns false if there is an error.
bool readTransform(std::string_view text, Matrix& into);
double readLength(std::string_view text, double otherwise, double whole = 1);  // "12", "12px", or "50%" of `whole`
bool inPixels(std::string_view length);                                        // true without a unit, or with "px"

// Returns what authors should do instead if the reader doesn't support a property that affects the look. Returns null
// for all other properties.
const char* svgRemedy(std::string_view name, std::string_view value);
