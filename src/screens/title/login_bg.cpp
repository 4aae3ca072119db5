#include "screens/title/login_bg.h"

#include "framework/display/stage_locator.h"
#include "framework/frames/ff.h"
#include "framework/frames/net_bit_img.h"
#include "game/bridge/analytics.h"
#include "launcher/qel_update_center.h"
#include "runtime/display/clip.h"
#include "runtime/time/tween.h"
#include "ui/texts/para_center.h"

FIELDS_OF(VersionUI, UIComponent, text_version, text_trace, mc_load)

static constexpr Point PICTURE{680, 1176};  // size of the drawing's page; clouds move beyond it

void LoginBg::created() {
  TRELPopPanel::created();
  bg = FF::getMC("ui.StartMenuBg");
  giant = FF::getMC("ui.StartMenuGiant");
  if (ParaCenter::hasValue("titleBg")) coverWith(ParaCenter::getValue("titleBg").text());
  addChild(bg);
  addChild(giant);
  drift();
  addChild(ui_version);
  ui_version->x = StageLocator::stageLeft() - 1;
  ui_version->y = StageLocator::stageBottom() + 2;
  // Centres the loading status on the screen, where the start button will appear later.
  double toMiddle = (StageLocator::stageRight() - StageLocator::stageLeft() - StageLocator::buildWidth) / 2;
  ui_version->mc_load->x += toMiddle;
  ui_version->text_trace->x += toMiddle;
  Analytics::telmark("gameplay");
}

// Shows the edition's own picture, if there is one. The usual art is made transparent but not removed, because it
// defines the size until the picture has loaded.
void LoginBg::coverWith(const std::string& picture) {
  if (picture.empty()) return;
  stopAnimation();
  giant->visible = false;
  for (auto& child : bg->children()) {
    child->alpha = 0;
    child->width(ParaCenter::getValue("titleBgWidth").num());
    child->height(ParaCenter::getValue("titleBgHeight").num());
  }
  bg->addChild(make<NetBitImg>(picture));
}

void LoginBg::drift() {
  double left = StageLocator::stageLeft(), top = StageLocator::stageTop();
  double wide = StageLocator::stageRight() - left, high = StageLocator::stageBottom() - top;
  bg->scaleX = bg->scaleY = std::max(1.0, StageLocator::area().fullScale);
  Point size{PICTURE.x * bg->scaleX, PICTURE.y * bg->scaleY};
  bg->x = left;
  bg->y = top;
  TweenOptions toAndFro{.ease = Ease::quartInOut, .repeat = -1, .yoyo = true};
  tween(bg, 4 * size.x / 777, {To::x(wide - size.x).by()}, toAndFro);
  tween(bg, 6, {To::y(high - size.y).by()}, toAndFro);
}

void LoginBg::stopAnimation() {
  for (auto& picture : {bg, giant}) {
    picture->stop();
    picture->eachBelow([](auto& node) {
      if (auto clip = std::dynamic_pointer_cast<Clip>(node)) clip->stop();
    });
  }
}

void LoginBg::init() { trace(""); }

void LoginBg::trace(const std::string& text) {
  // Shows the version each time, because it changes if an update has to be abandoned.
  ui_version->text_version->text("v" + QelUpdateCenter::versionText());
  ui_version->text_trace->text(text);
  ui_version->mc_load->gotoAndStop(text.empty() ? "off" : "on");
}

void LoginBg::dispose() {
  if (!buffMode) killTweensOf(bg.get());
  TRELPopPanel::dispose();
}
