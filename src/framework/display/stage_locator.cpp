/*
 * Works out how far the visible area reaches past the stage, and turns these margins into
 * coordinates. autoFix() compares the height-to-width ratios of device and stage and keeps the
 * result in Fits, which the placing methods read through area(). setPosition() assigns x and y,
 * while setFace() and setFloat() add to them, so it has to come first, as in setSide(). The two
 * setfull methods scale around the same margins and need buildWidth and buildHeight to be set
 * before.
 */
#include "framework/display/stage_locator.h"

#include "framework/device/mobi_tools.h"
#include "framework/display/stage_driver.h"
#include "runtime/core/log.h"
#include "runtime/system/application.h"

using Fix = StageLocator::Fix;

namespace {
enum Side { TOP_SIDE, RIGHT_SIDE, BOTTOM_SIDE, LEFT_SIDE };  // indexes of VuFixVo::fix

struct Fits : Singleton {
  Fix main;
  std::map<std::string, Fix> subs;
  bool done = false;
  static Fits& get() { return *getInstanceOrCreate<Fits>(); }
};

// Moves two opposite edges outwards by the same rounded distance: 71.6 gives -72 on the low side
// and 72 on the high side. Setting hasFix makes area() return this area instead of the main one.
void widen(VuFixVo& area, Side low, Side high, double by) {
  by = std::floor(by + 0.5);
  area.fix[low] = by == 0 ? 0 : -by;
  area.fix[high] = by;
  area.hasFix = true;
  noteLine(low == TOP_SIDE ? "fix height:" : "fix width", by);
}

// Must run after widen(). Doubling one margin relies on opposite margins being equal: width 640
// with a right margin of 35 gives 710.
void measure(VuFixVo& area, double width, double height) {
  area.fixWidth = width + 2 * area.fix[RIGHT_SIDE];
  area.fixHeight = height + 2 * area.fix[BOTTOM_SIDE];
}

double deviceRatio(double stageRatio, bool notUseScreenResolution) {
  // Off mobile the stage's own ratio is returned, so the main area isn't widened and its margins
  // stay 0.
  if (!MobiTools::isMobi()) return stageRatio;
  if (!notUseScreenResolution) {
    Point screen = Application::getIns()->screenSize();
    return screen.y / screen.x;
  }
  Point whole = StageLocator::unscaledStage();
  noteLine("autoFIx缩放参照分辨率：", whole.x, whole.y);
  return whole.y / whole.x;
}
}  // namespace

Fix StageLocator::MainFixVo() { return Fits::get().main; }
std::map<std::string, Fix>& StageLocator::SubFixVos() { return Fits::get().subs; }

const VuFixVo& StageLocator::area(const Fix& fixvo) {
  // Never deleted, so the returned reference stays valid. Before autoFix() its zero margins put
  // the edges on those of the stage.
  static const VuFixVo& none = *new VuFixVo;
  if (fixvo && fixvo->hasFix) return *fixvo;
  auto main = MainFixVo();
  return main ? *main : none;
}

Point StageLocator::unscaledStage() {
  constexpr double WIDEST = 1080 / 1136.0;  // width of the background pictures, relative to their height
  auto stage = StageDriver::stage();
  auto mode = stage->scaleMode();
  // The unscaled size can only be read in this mode, so both values are taken before the old mode
  // is restored.
  stage->scaleMode(Stage::ScaleMode::NONE);
  double width = stage->stageWidth(), height = stage->stageHeight();
  stage->scaleMode(mode);
  return {std::min(width, height * WIDEST), height};
}

void StageLocator::autoFix(const std::vector<Fix>& fixVos, bool notUseScreenResolution) {
  auto& fits = Fits::get();
  // The flag is set on entry, so a later call returns here and its fixVos are neither measured nor
  // stored.
  if (std::exchange(fits.done, true)) return;
  auto& main = *(fits.main = make<VuFixVo>("main"));
  main.hasFix = true;
  double width = StageDriver::stageWidth(), height = StageDriver::stageHeight(), ratio = height / width;
  double device = deviceRatio(ratio, notUseScreenResolution);
  Point screen = Application::getIns()->screenSize();
  noteLine("-----自动修正浮动 in:", Application::getIns()->osDescription(), MobiTools::getProtable(), "-----");
  noteLine("设备比例:" + std::to_string(device), screen.x, "x", screen.y);
  noteLine("舞台比例:" + std::to_string(ratio), width, "x", height);
  // A stage of 640 x 1136 on a device with ratio 2 shows 1280 in height, so top and bottom get
  // (1280 - 1136) / 2 = 72 each.
  if (device > ratio) widen(main, TOP_SIDE, BOTTOM_SIDE, (width * device - height) / 2);
  // The same stage at ratio 1.6 shows 1136 / 1.6 = 710 in width, so left and right get 35 each.
  if (device < ratio) widen(main, LEFT_SIDE, RIGHT_SIDE, (height / device - width) / 2);
  measure(main, width, height);
  for (auto& area : fixVos) {
    // With ratio 2.2 and a limit of 2, this area's margin is 72 while the main one gets 136. An
    // area whose limits aren't passed isn't widened here.
    if (area->maxHWScale != 0 && device > area->maxHWScale) {
      noteLine("设备超长:可能为全面屏（竖屏模式）");
      // A limit below the stage's ratio would give a negative distance and pull the edges inside
      // the stage.
      if (area->maxHWScale > ratio) widen(*area, TOP_SIDE, BOTTOM_SIDE, (width * area->maxHWScale - height) / 2);
    } else if (area->minHWScale != 0 && device < area->minHWScale) {
      noteLine("设备超宽:可能为全面屏（宽屏模式）");
      if (area->minHWScale < ratio) widen(*area, LEFT_SIDE, RIGHT_SIDE, (height / area->minHWScale - width) / 2);
    }
    measure(*area, width, height);
    // The caller's object itself is stored, and a repeated id replaces the earlier entry.
    fits.subs[area->id] = area;
  }
  noteLine("-----自动修正end-----");
}

// An alignment that matches no branch, such as NONE, leaves that coordinate unchanged. The centre
// needs no margins, because they are equal on both sides.
void StageLocator::setPosition(const Ref<Node>& display, std::string_view h_align, std::string_view v_align,
                               const Fix& fixvo) {
  auto& edges = area(fixvo).fix;
  if (h_align == LEFT) display->x = edges[LEFT_SIDE];
  if (h_align == RIGHT) display->x = StageDriver::stageWidth() + edges[RIGHT_SIDE];
  if (h_align == CENTER) display->x = StageDriver::stageWidth() * 0.5;
  if (v_align == TOP) display->y = edges[TOP_SIDE];
  if (v_align == BOTTOM) display->y = StageDriver::stageHeight() + edges[BOTTOM_SIDE];
  if (v_align == CENTER) display->y = StageDriver::stageHeight() * 0.5;
}

// Shifts relative to the current position, so a second call shifts again. RIGHT and DOWN need no
// shift, since the object already extends that way from its origin.
void StageLocator::setFace(const Ref<Node>& display, std::string_view h_direction, std::string_view v_direction) {
  double width = display->width(), height = display->height();
  if (h_direction == LEFT) display->x -= width;
  if (h_direction == CENTER) display->x -= width * 0.5;
  if (v_direction == UP) display->y -= height;
  if (v_direction == CENTER) display->y -= height * 0.5;
}

void StageLocator::setFloat(const Ref<Node>& display, double floatX, double floatY) {
  display->x += floatX;
  display->y += floatY;
}

void StageLocator::setSide(const Ref<Node>& display, std::string_view h_side, std::string_view v_side, double h_space,
                           double v_space, const Fix& fixvo) {
  setPosition(display, h_side, v_side, fixvo);
  // The object has to extend away from the edge it sits on, so each side is mapped to the opposite
  // direction.
  setFace(display,
          h_side == LEFT     ? RIGHT
          : h_side == RIGHT  ? LEFT
          : h_side == CENTER ? CENTER
                             : NONE,
          v_side == TOP      ? DOWN
          : v_side == BOTTOM ? UP
          : v_side == CENTER ? CENTER
                             : NONE);
  // The gap points inwards, hence the sign change at right and bottom. On a 640 wide stage without
  // margins, an object 100 wide with gap 15 gets x = 640 - 100 - 15 = 525.
  setFloat(display, h_side == RIGHT ? -h_space : h_space, v_side == BOTTOM ? -v_space : v_space);
  // Corrects for content that doesn't start at the origin: if it starts at -20, x grows by 20.
  Rect own = display->bounds(display.get());
  if (h_side != NONE) display->x -= own.x;
  if (v_side != NONE) display->y -= own.y;
}

namespace {
// Scales the display object, and returns by how much the scaled design size exceeds the area, in total for both sides.
Point scaleOver(const Ref<Node>& display, double scale, const VuFixVo& area) {
  // Interpolates between 1 and fullScale: scale 0.5 with fullScale 1.2 gives 1.1.
  display->scaleX = display->scaleY = 1 + scale * (area.fullScale - 1);
  return {StageLocator::buildWidth * display->scaleX - area.fixWidth,
          StageLocator::buildHeight * display->scaleX - area.fixHeight};
}

// Expects a centred object, with half of the excess on each side. With over.x 60, LEFT adds 30, so
// the left edges meet and all the excess lies on the right.
void alignOver(const Ref<Node>& display, Point over, std::string_view h_align, std::string_view v_align) {
  if (h_align == StageLocator::LEFT) display->x += over.x / 2;
  if (h_align == StageLocator::RIGHT) display->x -= over.x / 2;
  if (v_align == StageLocator::TOP) display->y += over.y / 2;
  if (v_align == StageLocator::BOTTOM) display->y -= over.y / 2;
}
}  // namespace

void StageLocator::setfull(const Ref<Node>& display, double scale, std::string_view h_align, std::string_view v_align,
                           const Fix& fixVo) {
  auto& used = area(fixVo);
  Point over = scaleOver(display, scale, used);
  // Keeps the middle of the area in place: with fixWidth 800 and scale 1.25, x is -100, and the
  // local point 400 stays at 400.
  display->x = used.fixWidth * (1 - display->scaleX) / 2;
  display->y = used.fixHeight * (1 - display->scaleX) / 2;
  alignOver(display, over, h_align, v_align);
}

void StageLocator::setfullWithNoFix(const Ref<Node>& display, double scale, std::string_view h_align,
                                    std::string_view v_align, const Fix& fixvo) {
  auto& used = area(fixvo);
  Point over = scaleOver(display, scale, used);
  // Starts at the area's edge in stage coordinates: a left margin of -40 and over.x 60 give -70,
  // which LEFT then moves back to -40.
  display->x = used.fix[LEFT_SIDE] - over.x / 2;
  display->y = used.fix[TOP_SIDE] - over.y / 2;
  alignOver(display, over, h_align, v_align);
}

// A panel larger than the stage gets negative coordinates and sticks out equally on both sides.
void StageLocator::setStagePanelCenter(const Ref<Node>& display) {
  display->x = (StageDriver::stageWidth() - oriWidth) / 2.0;
  display->y = (StageDriver::stageHeight() - oriHeight) / 2.0;
}

double StageLocator::stageLeft(const Fix& fixvo) { return (fixvo ? *fixvo : area()).fix[LEFT_SIDE]; }
double StageLocator::stageTop(const Fix& fixvo) { return (fixvo ? *fixvo : area()).fix[TOP_SIDE]; }
double StageLocator::stageRight(const Fix& fixvo) {
  return StageDriver::stageWidth() + (fixvo ? *fixvo : area()).fix[RIGHT_SIDE];
}
double StageLocator::stageBottom(const Fix& fixvo) {
  return StageDriver::stageHeight() + (fixvo ? *fixvo : area()).fix[BOTTOM_SIDE];
}
