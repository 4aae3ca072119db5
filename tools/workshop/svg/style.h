#pragma once
// What SVG groups hand down to what they hold: colours, lines, type.
#include <functional>
#include <pugixml.hpp>
#include <string>
#include <string_view>
#include <vector>

#include "runtime/pixels/drawing.h"

struct SvgColour {
  enum Kind : uint8_t { NONE, RGB, CURRENT, GRADIENT } kind = NONE;  // CURRENT: the "color" in force where it is used
  uint32_t rgb = 0;
  double opacity = 1;
  pugi::xml_node gradient{};
  // "#f80", "#ff8800", "rgb(…)", a common name, "none", "currentColor". Anything else changes nothing.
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

  bool writesLike(const SvgStyle& other) const {  // in letters
    return fontSize == other.fontSize && bold == other.bold && letterSpacing == other.letterSpacing &&
           fill.kind == other.fill.kind && fill.rgb == other.fill.rgb && stroke.kind == other.stroke.kind &&
           stroke.rgb == other.stroke.rgb && strokeWidth == other.strokeWidth;
  }

  // Takes one attribute, or one property of a "style". `find` gives the gradient of a reference.
  // False when the value makes no sense; names that say nothing about the look are taken too.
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

// Hands over each attribute, and each property of a "style", with its value.
void eachSvgProperty(pugi::xml_node node, const std::function<void(std::string_view, std::string_view)>& take);
std::string_view svgReference(pugi::xml_node node);  // its href

// "translate(3 4) rotate(30)" and the like. False when something in it can't be read.
bool readTransform(std::string_view text, Matrix& into);
double readLength(std::string_view text, double otherwise, double whole = 1);  // "12", "12px", "50%" of the whole
bool inPixels(std::string_view length);                                        // has no unit, or "px"

// What to do about a property that the reader doesn't know and that would show. None for all others.
const char* svgRemedy(std::string_view name, std::string_view value);
