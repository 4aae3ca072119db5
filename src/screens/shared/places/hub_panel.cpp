#include "screens/shared/places/hub_panel.h"

#include "framework/display/stage_driver.h"
#include "game/centers/session/pos_center.h"
#include "game/model/game_setting.h"
#include "runtime/time/tween.h"
#include "screens/shared/menu/main_menu.h"
#include "screens/team/team_panel.h"
#include "ui/popups/pop_center.h"

namespace {
std::vector<To> aboutTheMiddle(double scaleX, double scaleY) {
  return {To::scaleX(scaleX), To::scaleY(scaleY), To::x(StageDriver::stageWidth() * (1 - scaleX) / 2),
          To::y(StageDriver::stageHeight() * (1 - scaleY) / 2)};
}
}  // namespace

HubPanel::HubPanel() : TRELPopPanel(0, 0) {}

void HubPanel::created() {
  TRELPopPanel::created();
  addChild(scenery);
}

bool HubPanel::enter(MenuLayout layout, const std::string& place, const std::vector<Ref<Node>>& above) {
  auto menu = MainMenu::getIns();
  menuWasShown_ = menu->stage();
  auto before = std::dynamic_pointer_cast<HubPanel>(menu->curPanel());
  if (before && menuWasShown_) came_ = before->left_;
  addChild(MainMenu::getIns(refTo(this)));
  menu->onIn();
  menu->ui->layout(layout);
  for (auto& node : above) addChild(node);
  PosCenter::activity(place);
  return !closed_;
}

void HubPanel::showIn() {
  finishFades();
  closed_ = false;
  came_ = Way::STAY;
  dim(0);  // the previous place shows through during the fade
  init();
  if (closed_) return;
  fadeIn();
  // If the keeper comes closer, this place starts small and grows to its normal size. If the keeper steps back, it
  // starts large and shrinks.
  zoom(came_ == Way::IN ? Way::OUT : came_ == Way::OUT ? Way::IN : Way::STAY, 0);
  zoom(Way::STAY, GameSetting::PanelTransTime);
  callAfterFade(on<&HubPanel::showInEnd>(this));
  BasePanel::showIn();
}

void HubPanel::fadeIn() {
  auto menu = MainMenu::getIns();
  auto fade = [&](const Ref<Node>& node) {
    fades_.push_back(tween(node, GameSetting::PanelTransTime, {To::alpha(0)}, {.ease = Ease::linear, .from = true}));
  };
  for (auto& child : children())
    if (child->alpha > 0 && !(menuWasShown_ && child == menu)) fade(child);
  if (!menuWasShown_) return;
  auto talkers = menu->ui->talkers();  // the only part of the menu that belongs to the place
  talkers->alpha = 1;                  // the fade of another place may still be running
  fade(talkers);
}

void HubPanel::goTo(const Ref<TRELPopPanel>& next, Way way) {
  // Popups that have opened automatically stay open over the next place.
  auto popups = PopCenter::getIns()->above(this);
  leave(way);
  next->popInWith(refTo(this));
  for (auto& panel : popups) PopCenter::getIns()->raise(panel);
}

void HubPanel::zhanzhengHandler() {
  TeamPanel::getIns()->modeBattleTeam();
  goTo(TeamPanel::getIns());
}

void HubPanel::leave(Way way) {
  if (closed_) return;
  bool seen = showing();
  finishFades();
  left_ = way;
  MainMenu::getIns()->onOut(this);
  if (seen) zoom(way, GameSetting::PanelTransTime, true);
  if (seen) callAfterFade(on<&HubPanel::showOutEnd>(this));
  baseShowOut();
  if (!seen && closed_) showOutEnd();
}

// Also releases the menu, because a logout disposes the panel without closing it first.
void HubPanel::dispose() {
  finishFades();
  MainMenu::getIns()->onOut(this);
  TRELPopPanel::dispose();
}

// Shows the layers as they are seen from one step closer (IN), from one step further away (OUT), or from here (STAY).
void HubPanel::zoom(Way way, double seconds, bool leaving) {
  for (auto& [layer, far, rest, near, keepsWidth] : zooms) {
    double scale = way == Way::IN ? near : way == Way::OUT ? far : rest;
    tween(layer, seconds, aboutTheMiddle(leaving && keepsWidth ? std::max(scale, rest) : scale, scale));
  }
}

void HubPanel::callAfterFade(const Callback<>& done) {
  retween(passing_, refTo(this), GameSetting::PanelTransTime, {}, {.onComplete = done});
}

void HubPanel::finishFades() {
  for (auto& fade : std::exchange(fades_, {})) fade->complete();
  if (passing_) std::exchange(passing_, nullptr)->kill();
  zoom(Way::STAY, 0);
}
