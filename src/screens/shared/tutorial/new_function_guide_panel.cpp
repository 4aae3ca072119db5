/*
 * Shows the help picture of a feature once per tutorial record and calls back when the panel has
 * closed. The handlers for closing are added in ready(), after the reading time, when the hint to
 * continue fades in.
 */
#include "screens/shared/tutorial/new_function_guide_panel.h"

#include "framework/device/mobi_event.h"
#include "framework/drivers/scope.h"
#include "game/centers/session/guide_center.h"
#include "game/model/game_setting.h"
#include "runtime/time/tween.h"
#include "ui/controls/vu_img_container.h"

struct NewFunctionGuidePanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuImgContainer> container_img;
  Ref<Node> mc_continue;
  FIELDS(UIComponent, container_img, mc_continue)
};

namespace {
constexpr int READING_TIME = 3000;
}  // namespace

bool NewFunctionGuidePanel::showOnce(const std::string& record, const std::string& feature, const Callback<>& closed) {
  // If the record is already used, `closed` isn't called either; the caller has to go on by itself
  // when this returns false.
  if (!GuideCenter::getIns()->firstTime(record)) return false;
  make<NewFunctionGuidePanel>(feature, closed)->popIn();
  return true;
}

void NewFunctionGuidePanel::created() {
  TRELPopPanel::created();
  buffMode = false;
  addSkin(ui_ = make<NewFunctionGuidePanelUI>("ui.NewFunctionGuidePanelUI"));
  // Feature "bar" loads "data/img/common/help_bar.png".
  ui_->container_img->loadNetImg("data/img/common/help_" + feature_ + ".png");
  ui_->mc_continue->alpha = 0;
}

void NewFunctionGuidePanel::init() {
  dim(0.7);
  scope().after(READING_TIME, on<&NewFunctionGuidePanel::ready>(this));
}

void NewFunctionGuidePanel::ready() {
  tween(ui_->mc_continue, GameSetting::PanelTransTime, {To::alpha(1)});
  closeOnTapOutside();
  closeOnBack();
  addEventListener(MobiEvent::CLICK(), on<&NewFunctionGuidePanel::closeHandler>(this));
}

void NewFunctionGuidePanel::showOutEnd() {
  // Copied first, so that the callback stays valid even if the base call releases this panel.
  auto closed = onClosed_;
  TRELPopPanel::showOutEnd();
  closed();
}
