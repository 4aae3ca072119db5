#include "ui/start_up.h"

#include "framework/device/mobi_tools.h"
#include "framework/display/app_layer.h"
#include "framework/display/stage_driver.h"
#include "framework/display/stage_locator.h"
#include "framework/drivers/activity_driver.h"
#include "runtime/display/art.h"
#include "runtime/display/bitmap_view.h"
#include "runtime/system/file.h"
#include "ui/hints/tip_driver.h"
#include "ui/popups/alert.h"
#include "ui/popups/blacker.h"
#include "ui/popups/pop_center.h"

// Returns the part of the stage that the game may fill. On phones, this is the exact area of the app. StageLocator's
// area is rounded and may be slightly smaller, which would leave black lines at the top and the bottom.
static Rect layoutArea(const Stage& stage) {
  if (!MobiTools::isMobi()) return {0, 0, stage.stageWidth(), stage.stageHeight()};
  Point whole = StageLocator::unscaledStage();
  double scale = std::max(whole.x / StageDriver::fixStageWidth(), whole.y / StageDriver::fixStageHeight());
  double width = whole.x / scale, height = whole.y / scale;
  return {(stage.stageWidth() - width) / 2, (stage.stageHeight() - height) / 2, width, height};
}

// Masks everything outside of the layout. The screens are laid out only once. If the window has another shape, the
// space beside the layout must stay black and take no taps.
static void limitToLayout() {
  auto stage = Stage::getIns();
  auto& all = stage->safeArea = layoutArea(*stage);
  Ref<Node> whole = make<BitmapView>(make<Bitmap>(1, 1, false, 0xFF000000));
  stage->addChild(whole);
  AppLayer::app()->mask(whole);
  // Enlarges the mask behind popups and the black cover from StageLocator's rounded area to the exact one. Otherwise
  // taps at the edge would miss them.
  for (auto& cover : {whole, Ref<Node>(PopCenter::getIns()->mask()), Blacker::getIns()->view}) {
    cover->x = all.x;
    cover->y = all.y;
    cover->width(all.width);
    cover->height(all.height);
  }
}

void startUserInterface(const std::vector<std::string>& artPackages) {
  auto stage = Stage::getIns();
  StageDriver::startup(stage);
  StageDriver::autoScaleMode();
  stage->addChild(AppLayer::app());
  PopCenter::getIns()->startup(AppLayer::app()->LAYER_PANEL);
  // Keeps the size of the mask behind popups. Otherwise a resize would shrink it from the whole screen to the stage.
  PopCenter::getIns()->resizeMode = false;
  // The areas "fs1" and "fs2" end before the top and bottom of very tall screens, where cameras and rounded corners
  // are.
  StageLocator::autoFull(stage->designSize.x, stage->designSize.y,
                         {make<VuFixVo>("fs1", 2.0), make<VuFixVo>("fs2", 2.1)});
  limitToLayout();
  Blacker::getIns()->container = AppLayer::app()->LAYER_FRONT;
  TipDriver::getInstance()->startup(MobiTools::isMobi() ? TipDirectionType::MOBI_UP : TipDirectionType::RIGHT_DOWN);
  MobiTools::getIns()->startup();
  ActivityDriver::getIns()->startup();
  Alert::TRELMode = true;
  for (auto& package : artPackages)  // if a file is missing, LoaderCenter reports it when it loads the start's files
    if (auto file = File::resolve("app:/ui/" + package); file.exists()) Art::load(package, file.read());
}
