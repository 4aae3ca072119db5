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

// On phones, the whole area of the app. StageLocator's own area is rounded and may end slightly before that. The
// picture is enlarged by the difference, because black lines would otherwise remain at the top and the bottom.
static Rect layoutArea(const Stage& stage) {
  if (!MobiTools::isMobi()) return {0, 0, stage.stageWidth(), stage.stageHeight()};
  Point whole = StageLocator::unscaledStage();
  double scale = std::max(whole.x / StageDriver::fixStageWidth(), whole.y / StageDriver::fixStageHeight());
  double width = whole.x / scale, height = whole.y / scale;
  return {(stage.stageWidth() - width) / 2, (stage.stageHeight() - height) / 2, width, height};
}

// The screens are laid out once. In a window of another shape there is room beside the layout, where nothing may show
// or take taps.
static void limitToLayout() {
  auto stage = Stage::getIns();
  auto& all = stage->safeArea = layoutArea(*stage);
  Ref<Node> whole = make<BitmapView>(make<Bitmap>(1, 1, false, 0xFF000000));
  stage->addChild(whole);
  AppLayer::app()->mask(whole);
  // StageLocator's area is rounded, so taps at its edge would miss the covers.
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
  // Otherwise a resize would shrink the mask from the whole screen to the stage.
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
  for (auto& package : artPackages) Art::load(package, File::resolve("app:/ui/" + package).read());
}
