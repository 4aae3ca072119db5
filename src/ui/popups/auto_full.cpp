// StageLocator::autoFull: fits a game of a fixed design size to the screen, together with the mask behind popups.
#include "framework/device/mobi_tools.h"
#include "framework/display/stage_driver.h"
#include "framework/display/stage_locator.h"
#include "runtime/core/log.h"
#include "runtime/system/application.h"
#include "ui/popups/pop_center.h"

namespace {
// Returns width / height. Outside mobile devices the stage alone decides. On mobile, a given size
// comes first, for example 1920 and 1080 give 1.78, and a height of 0 means that none is given.
double screenAspect(double setScreenW, double setScreenH, bool notUseScreenResolution) {
  if (!MobiTools::isMobi()) return double(StageDriver::stageWidth()) / StageDriver::stageHeight();
  if (setScreenH != 0) return setScreenW / setScreenH;
  Point screen = notUseScreenResolution ? StageLocator::unscaledStage() : Application::getIns()->screenSize();
  if (notUseScreenResolution) noteLine("缩放参照分辨率：", screen.x, screen.y);
  return screen.x / screen.y;
}
}  // namespace

void StageLocator::autoFull(double designWidth, double designHeight, const std::vector<Fix>& fixVos, double setScreenW,
                            double setScreenH, bool notUseScreenResolution) {
  autoFix(fixVos, notUseScreenResolution);
  buildWidth = designWidth;
  buildHeight = designHeight;
  bool wider = designWidth / designHeight < screenAspect(setScreenW, setScreenH, notUseScreenResolution);
  noteLine(wider ? "[autoFull]宽缩放模式" : "[autoFull]高缩放模式");
  auto cover = [&](VuFixVo& area) {
    // Scales by the side that needs more, so that no edge stays empty. A design of 960 x 640 (1.5)
    // in an area of 1280 x 720 (1.78) takes the width: 1280 / 960 = 1.33. Its height becomes 853,
    // so 133 of it lie outside the area.
    area.fullScale = wider ? area.fixWidth / designWidth : area.fixHeight / designHeight;
  };
  auto main = MainFixVo();
  cover(*main);
  for (auto& area : fixVos) cover(*area);

  auto& mask = PopCenter::getIns()->mask();
  // The mask takes the size of the main area itself, without fullScale.
  mask->x = stageLeft();
  mask->y = stageTop();
  mask->width(main->fixWidth);
  mask->height(main->fixHeight);
  noteLine("[mask主修正]w:", main->fixWidth, "h:", main->fixHeight);
}
