/*
 * Calculates positions from the sizes of display objects and of the stage. The placing functions
 * write x and y directly, so both objects should share a parent. The drag functions return a Rect
 * of allowed positions, not of an area: x and y are the smallest position, and width and height
 * are how far the object may move from there. setInRect() then applies such a range.
 */
#include "framework/display/locator.h"

#include "framework/display/stage_driver.h"
#include "runtime/core/log.h"

void Locator::setLeft(const Ref<Node>& obj, const Ref<Node>& target, bool center) {
  obj->x = target->x - obj->width();
  obj->y = target->y + (center ? (target->height() - obj->height()) / 2 : 0);
}

void Locator::setRight(const Ref<Node>& obj, const Ref<Node>& target, bool center) {
  // Used for y only; x is replaced in the next line.
  setLeft(obj, target, center);
  obj->x = target->x + target->width();
}

void Locator::setUp(const Ref<Node>& obj, const Ref<Node>& target, bool center) {
  obj->x = target->x + (center ? (target->width() - obj->width()) / 2 : 0);
  obj->y = target->y - obj->height();
}

void Locator::setDown(const Ref<Node>& obj, const Ref<Node>& target, bool center) {
  // Used for x only; y is replaced in the next line.
  setUp(obj, target, center);
  obj->y = target->y + target->height();
}

void Locator::setCenter(const Ref<Node>& obj, const Ref<Node>& target) {
  obj->x = target->x + (target->width() - obj->width()) / 2;
  obj->y = target->y + (target->height() - obj->height()) / 2;
}

double Locator::getLength(double x1, double y1, double x2, double y2) { return std::hypot(x1 - x2, y1 - y2); }
double Locator::getLength3D(double x1, double y1, double z1, double x2, double y2, double z2) {
  return std::hypot(x1 - x2, y1 - y2, z1 - z2);
}
// Saves the square root, which is enough for comparing distances. Compare the result with a
// squared limit.
double Locator::getPow(double x1, double y1, double x2, double y2) {
  return (x2 - x1) * (x2 - x1) + (y2 - y1) * (y2 - y1);
}
// Both positions are taken as they are, so they are comparable only if the nodes share a parent.
double Locator::getDistance(const Ref<Node>& a, const Ref<Node>& b) { return getLength(a->x, a->y, b->x, b->y); }
double Locator::getDistancePow(const Ref<Node>& a, const Ref<Node>& b) { return getPow(a->x, a->y, b->x, b->y); }

void Locator::layerSort(const Ref<Container>& obj, const std::string& paramName, bool desc) {
  static const std::map<std::string, double (*)(const Node&)> properties{
      {"x", [](const Node& n) { return n.x; }},
      {"y", [](const Node& n) { return n.y; }},
      {"scaleX", [](const Node& n) { return n.scaleX; }},
      {"scaleY", [](const Node& n) { return n.scaleY; }},
      {"rotation", [](const Node& n) { return n.rotation; }},
      {"alpha", [](const Node& n) { return n.alpha; }},
      {"width", [](const Node& n) { return n.width(); }},
      {"height", [](const Node& n) { return n.height(); }}};
  auto property = properties.find(paramName);
  // An unknown name leaves the order as it was.
  if (property == properties.end()) return logLine("【Locator】 can't sort by", paramName);
  std::vector<std::pair<double, Ref<Node>>> sorted;
  // Negated values give the descending order while the stable sort still keeps equal children in
  // their present order, so they don't flicker between calls.
  for (auto& child : obj->children()) sorted.emplace_back(property->second(*child) * (desc ? -1 : 1), child);
  std::stable_sort(sorted.begin(), sorted.end(), [](auto& a, auto& b) { return a.first < b.first; });
  // Places before i are already final, and children that are in the right place aren't touched.
  for (int i = 0; i < int(sorted.size()); ++i)
    if (obj->childAt(i) != sorted[size_t(i)].second) obj->moveChild(sorted[size_t(i)].second, i);
}

Rect Locator::getInStageRectangle(double w, double h, double x, double y) {
  double overX = w - StageDriver::stageWidth(), overY = h - StageDriver::stageHeight();
  // On a stage 1000 wide, an object 1400 wide may have x from -400 to 0, so it covers the stage
  // throughout. An object that fits gets the given x and a range of 0.
  return {overX > 0 ? -overX : x, overY > 0 ? -overY : y, std::max(overX, 0.0), std::max(overY, 0.0)};
}

Rect Locator::getInStageRectangleByDisplay(const Ref<Node>& display, int spaceX, int spaceY, bool spaceWhenInner,
                                           const Ref<VuFixVo>& fixVo) {
  auto& [top, right, bottom, left] = StageLocator::area(fixVo).fix;
  // The object's content needn't begin at its origin; x and y here say where it does begin.
  Rect own = display->bounds(display.get());
  Rect r = getInStageRectangle(display->width(), display->height(), own.x, own.y);
  auto fit = [&](double& at, double& extent, double origin, double low, double high, double now, int space) {
    bool larger = extent != 0;
    // A picture 1400 wide, drawn around its origin, has origin -700. On a stage 1000 wide without
    // margins, `at` goes from -400 to 300, and the range is 300 to 700. A left margin of -50 and a
    // right one of 50 would take 50 off each end.
    if (larger) at += high - origin, extent += 2 * low;
    // An object that fits stays where it is, unless `spaceWhenInner` gives it some room around
    // that place.
    if (!larger) at = now;
    if (larger || spaceWhenInner) at -= space, extent += 2 * space;
  };
  fit(r.x, r.width, own.x, left, right, display->x, spaceX);
  fit(r.y, r.height, own.y, top, bottom, display->y, spaceY);
  return r;
}

Rect Locator::getInStageRectangleWithFix(double w, double h, double x, double y, const Ref<VuFixVo>& fixVo) {
  auto& [top, right, bottom, left] = StageLocator::area(fixVo).fix;
  Rect r = getInStageRectangle(w, h, x, y);
  return {r.x + right, r.y + bottom, r.width + 2 * left, r.height + 2 * top};
}

Rect Locator::getInDisplayRectangleByDisplayInDisplay(const Ref<Node>& display, const Ref<Node>& rectDisplay,
                                                      double space) {
  // Works in both directions, relative to the corner of `rectDisplay`. In a frame 300 wide, an
  // object 500 wide may go from -200 to 0, and one 100 wide from 0 to 200.
  double restX = rectDisplay->width() - display->width(), restY = rectDisplay->height() - display->height();
  return Rect{std::min(0.0, restX), std::min(0.0, restY), std::abs(restX), std::abs(restY)}.grown(space);
}

void Locator::fixDragRecWithBorder(Rect& rec, double scaleY, double topSpace, double bottomSpace) {
  // The lower limit moves by `bottomSpace` and the upper one by `topSpace`, both divided by the
  // scale. With scale 2, top 50 and bottom 100, the range -400 to 0 becomes -450 to 25.
  rec.y -= bottomSpace / scaleY;
  rec.height += (topSpace + bottomSpace) / scaleY;
}

void Locator::setInRect(const Ref<Node>& dis, const Rect& rect) {
  // right() is the largest position allowed; the size of `dis` plays no part here.
  dis->x = dis->x < rect.x ? rect.x : std::min(dis->x, rect.right());
  dis->y = dis->y < rect.y ? rect.y : std::min(dis->y, rect.bottom());
}

void Locator::setInStageRectangleByDisplay(const Ref<Node>& display, const Ref<Node>& according) {
  Rect r = getInStageRectangleByDisplay(according ? according : display);
  // Margins can turn a range around. An excess of 60 with margins of -50 and 50 gives x -10 and
  // width -40, which becomes x -50 and width 40. setInRect() needs the smaller end first.
  if (r.width < 0) r.x += r.width, r.width = -r.width;
  if (r.height < 0) r.y += r.height, r.height = -r.height;
  setInRect(display, r);
}
