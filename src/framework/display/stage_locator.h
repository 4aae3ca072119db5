#pragma once
// Phones have other aspect ratios than the stage, so the player sees more than it on two sides. This measures the
// visible area once, at start-up, and places displays against its edges:
//   StageLocator::setSide(btn_close, "right", "top", 15, 15);
#include <array>
#include <map>

#include "runtime/display/node.h"

// An area around the stage. Extra ones stop short of the ends of very tall screens.
class VuFixVo : public Object {
 public:
  VuFixVo() = default;
  explicit VuFixVo(std::string id, double maxHWScale = 0, double minHWScale = 0)
      : maxHWScale(maxHWScale), minHWScale(minHWScale), id(std::move(id)) {}
  double maxHWScale = 0, minHWScale = 0;  // height to width that the area keeps to; 0: no bound
  double fixWidth = 0, fixHeight = 0;
  bool hasFix = false;   // false: the main area counts in its place
  double fullScale = 1;  // at which a display of the design size covers the area
  std::string id;
  std::array<double, 4> fix{};  // top, right, bottom, left: from the stage's edges to the area's
};

class StageLocator {
 public:
  StageLocator() = delete;
  using Fix = Ref<VuFixVo>;
  static constexpr auto RIGHT = "right", CENTER = "center", LEFT = "left", UP = "up", DOWN = "down", TOP = "top",
                        BOTTOM = "bottom", NONE = "none";

  static Fix MainFixVo();                                  // none before the first fit
  static const VuFixVo& area(const Fix& fixvo = nullptr);  // the one that counts: this, or the main one
  static std::map<std::string, Fix>& SubFixVos();

  static void autoFix(const std::vector<Fix>& fixVos, bool notUseScreenResolution = true);  // only once
  // The same, and then covers the area with the popups' dim mask and finds each area's fullScale.
  static void autoFull(double buildWidth, double buildHeight, const std::vector<Fix>& fixVos, double setScreenW = 0,
                       double setScreenH = 0, bool notUseScreenResolution = true);

  // What the stage would measure unscaled: the app's whole screen area, which is never wider than the pictures.
  static Point unscaledStage();

  // Where none is given, or one without a fit, the main area counts.
  static void setPosition(const Ref<Node>& display, std::string_view h_align = CENTER,
                          std::string_view v_align = CENTER,
                          const Fix& fixvo = nullptr);  // its origin on an edge or in the middle
  static void setFace(const Ref<Node>& display, std::string_view h_direction = CENTER,
                      std::string_view v_direction = CENTER);  // extends from its origin that way
  static void setFloat(const Ref<Node>& display, double floatX = 0, double floatY = 0);
  // What shows of it inside an edge, with a gap.
  static void setSide(const Ref<Node>& display, std::string_view h_side = CENTER, std::string_view v_side = CENTER,
                      double h_space = 0, double v_space = 0, const Fix& fixvo = nullptr);
  // Scales a display of the design size: 0 keeps it, 1 covers the area. The second one in stage coordinates.
  static void setfull(const Ref<Node>& display, double scale = 1, std::string_view h_align = CENTER,
                      std::string_view v_align = CENTER, const Fix& fixVo = nullptr);
  static void setfullWithNoFix(const Ref<Node>& display, double scale = 1, std::string_view h_align = CENTER,
                               std::string_view v_align = CENTER, const Fix& fixvo = nullptr);
  static void setStagePanelCenter(const Ref<Node>& display);

  // The area's edges in stage pixels; a given one counts even without a fit.
  static double stageLeft(const Fix& fixvo = nullptr);
  static double stageRight(const Fix& fixvo = nullptr);
  static double stageTop(const Fix& fixvo = nullptr);
  static double stageBottom(const Fix& fixvo = nullptr);

  static inline double buildWidth = 0, buildHeight = 0;  // the design size, from autoFull()
  static inline int oriWidth = 0, oriHeight = 0;         // for setStagePanelCenter()
};
