#pragma once
// Phones have other aspect ratios than the stage, so on two sides the player sees more than the stage. This class
// measures the visible area once, at start-up, and places display objects at its edges:
//   StageLocator::setSide(btn_close, "right", "top", 15, 15);
#include <array>
#include <map>

#include "runtime/display/node.h"

// An area around the stage. The main area is all that the player sees. Additional areas can be limited, so that they
// don't reach the ends of very tall screens.
class VuFixVo : public Object {
 public:
  VuFixVo() = default;
  explicit VuFixVo(std::string id, double maxHWScale = 0, double minHWScale = 0)
      : maxHWScale(maxHWScale), minHWScale(minHWScale), id(std::move(id)) {}
  double maxHWScale = 0, minHWScale = 0;  // limits for the area's height divided by its width; 0: none
  double fixWidth = 0, fixHeight = 0;
  bool hasFix = false;   // false: the main area is used instead
  double fullScale = 1;  // scale at which a display object of the design size covers the area
  std::string id;
  std::array<double, 4> fix{};  // top, right, bottom, left: distance from the stage's edge to the area's edge
};

class StageLocator {
 public:
  StageLocator() = delete;
  using Fix = Ref<VuFixVo>;
  static constexpr auto RIGHT = "right", CENTER = "center", LEFT = "left", UP = "up", DOWN = "down", TOP = "top",
                        BOTTOM = "bottom", NONE = "none";

  static Fix MainFixVo();                                  // null before autoFix()
  static const VuFixVo& area(const Fix& fixvo = nullptr);  // `fixvo` if its hasFix is true, otherwise the main area
  static std::map<std::string, Fix>& SubFixVos();

  // Measures the visible area at the first call; later calls have no effect.
  static void autoFix(const std::vector<Fix>& fixVos, bool notUseScreenResolution = true);
  // Like autoFix(). Also covers the area with the popups' dark mask, and calculates the fullScale of each area.
  static void autoFull(double buildWidth, double buildHeight, const std::vector<Fix>& fixVos, double setScreenW = 0,
                       double setScreenH = 0, bool notUseScreenResolution = true);

  // Returns the size of the stage without scaling: the app's whole screen area, but not wider than the background
  // pictures.
  static Point unscaledStage();

  // If no area is given, or its hasFix is false, the main area is used.
  static void setPosition(const Ref<Node>& display, std::string_view h_align = CENTER,
                          std::string_view v_align = CENTER,
                          const Fix& fixvo = nullptr);  // puts the origin of `display` on an edge or in the middle
  // Makes `display` extend from its origin in this direction.
  static void setFace(const Ref<Node>& display, std::string_view h_direction = CENTER,
                      std::string_view v_direction = CENTER);
  static void setFloat(const Ref<Node>& display, double floatX = 0, double floatY = 0);
  // Places the visible part inside an edge, with a gap.
  static void setSide(const Ref<Node>& display, std::string_view h_side = CENTER, std::string_view v_side = CENTER,
                      double h_space = 0, double v_space = 0, const Fix& fixvo = nullptr);
  // Scales a display object of the design size: 0 keeps its size, 1 covers the area. setfullWithNoFix() is for display
  // objects whose parent has the coordinates of the stage.
  static void setfull(const Ref<Node>& display, double scale = 1, std::string_view h_align = CENTER,
                      std::string_view v_align = CENTER, const Fix& fixVo = nullptr);
  static void setfullWithNoFix(const Ref<Node>& display, double scale = 1, std::string_view h_align = CENTER,
                               std::string_view v_align = CENTER, const Fix& fixvo = nullptr);
  static void setStagePanelCenter(const Ref<Node>& display);

  // The area's edges in stage pixels. A given area is used even if its hasFix is false.
  static double stageLeft(const Fix& fixvo = nullptr);
  static double stageRight(const Fix& fixvo = nullptr);
  static double stageTop(const Fix& fixvo = nullptr);
  static double stageBottom(const Fix& fixvo = nullptr);

  static inline double buildWidth = 0, buildHeight = 0;  // the design size, from autoFull()
  static inline int oriWidth = 0, oriHeight = 0;         // size of the panel that setStagePanelCenter() centres
};
