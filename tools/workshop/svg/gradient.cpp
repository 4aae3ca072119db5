/*
 * Turns a linear or radial SVG gradient into a Paint. The stops are read first, since there is
 * nothing to paint without them. Then the units and the transformation make up the matrix, and the
 * points are read in the gradient's own coordinates. Both attributes and stops may come from
 * another gradient that this one refers to.
 */
#include "workshop/svg/gradient.h"

namespace {

// A gradient may refer to another one for attributes that it lacks, and that one to a third. This limit prevents
// endless loops.
constexpr int MAX_LINKS = 8;

pugi::xml_attribute attribute(pugi::xml_node gradient, const SvgFind& find, const char* name) {
  for (int i = 0; gradient && i < MAX_LINKS; ++i) {
    if (auto found = gradient.attribute(name)) return found;
    auto next = svgReference(gradient);
    gradient = next.empty() ? pugi::xml_node() : find(gradient, next);
  }
  return {};
}

std::vector<Paint::Stop> readStops(pugi::xml_node gradient, const SvgFind& find, uint32_t color) {
  // Stops are taken over as a whole: the search ends at the first gradient that has some, and
  // doesn't mix them with those of others.
  for (int i = 0; i < MAX_LINKS && gradient && !gradient.child("stop") && !svgReference(gradient).empty(); ++i)
    gradient = find(gradient, svgReference(gradient));
  std::vector<Paint::Stop> stops;
  for (auto stop : gradient.children("stop")) {
    Paint::Stop one{std::clamp(readLength(stop.attribute("offset").value(), 0), 0.0, 1.0), 0, 1};
    // Offsets never decrease: 0.4 after 0.6 becomes 0.6.
    if (!stops.empty()) one.offset = std::max(one.offset, stops.back().offset);
    eachSvgProperty(stop, [&](std::string_view name, std::string_view value) {
      SvgColour colour;
      if (name == "stop-color" && colour.read(value)) one.rgb = colour.kind == SvgColour::CURRENT ? color : colour.rgb;
      if (name == "stop-opacity") one.opacity = std::clamp(readLength(value, 1), 0.0, 1.0);
    });
    stops.push_back(one);
  }
  return stops;
}

}  // namespace

Paint readGradient(pugi::xml_node node, const SvgFind& find, const Rect& box, uint32_t color, double opacity) {
  Paint result;
  result.opacity = opacity;
  result.stops = readStops(node, find, color);
  if (result.stops.empty()) return {};
  bool fits = std::string_view(attribute(node, find, "gradientUnits").value()) != "userSpaceOnUse";
  // A single stop has no transition, and a gradient can't be stretched over a box without an area,
  // so both cases use the last stop's colour.
  if (result.stops.size() == 1 || (fits && (box.width <= 0 || box.height <= 0)))
    return Paint::solid(result.stops.back().rgb, result.stops.back().opacity * opacity);
  readTransform(attribute(node, find, "gradientTransform").value(), result.matrix);
  // Maps the unit square to the box: with x = 10 and a width of 200, 0.5 becomes 110.
  if (fits) result.matrix = Matrix{box.width, 0, 0, box.height, box.x, box.y} * result.matrix;
  auto length = [&](const char* name, double otherwise) {
    return readLength(attribute(node, find, name).value(), otherwise);
  };
  if (std::string_view(node.name()) == "radialGradient") {
    result.kind = Paint::RADIAL;
    result.to = {length("cx", 0.5), length("cy", 0.5)};
    result.from = {length("fx", result.to.x), length("fy", result.to.y)};
    result.radius = std::max(1e-6, length("r", 0.5));
    // With the centre at 0.5, a radius of 0.5 and only fx given as 1.2, the distance 0.7 is cut to
    // 0.495, so the focus lies at 0.995.
    double away = std::hypot(result.from.x - result.to.x, result.from.y - result.to.y);
    if (double most = result.radius * 0.99; away > most)  // a focus outside the circle is moved to its edge
      result.from = {result.to.x + (result.from.x - result.to.x) * most / away,
                     result.to.y + (result.from.y - result.to.y) * most / away};
  } else {
    result.kind = Paint::LINEAR;
    result.from = {length("x1", 0), length("y1", 0)};
    result.to = {length("x2", 1), length("y2", 0)};
  }
  return result;
}
