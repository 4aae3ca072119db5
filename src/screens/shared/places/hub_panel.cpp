#include "screens/shared/places/hub_panel.h"

#include "framework/display/stage_driver.h"
#include "game/centers/session/pos_center.h"
#include "game/model/game_setting.h"
#include "runtime/time/tween.h"
#include "screens/shared/menu/main_menu.h"
#include "screens/team/team_panel.h"
#include "ui/popups/pop_center.h"

namespace {
double scaleOf(HubPanel::Way way) { return way == HubPanel::Way::IN ? 1.05 : way == HubPanel::Way::OUT ? 0.95 : 1; }

// What shrinks keeps its width: the menu covers the upper and the lower end of a scenery, but nothing covers its sides.
std::vector<To> aboutTheMiddle(double scale) {
  double scaleX = std::max(scale, 1.0);
  return {To::scaleX(scaleX), To::scaleY(scale), To::x(StageDriver::stageWidth() * (1 - scaleX) / 2),
          To::y(StageDriver::stageHeight() * (1 - scale) / 2)};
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
  settle();
  closed_ = false;
  came_ = Way::STAY;
  dim(0);  // the place that is left shows through for a moment
  init();
  if (closed_) return;
  fadeIn();
  zoom(2 - scaleOf(came_), 1, on<&HubPanel::showInEnd>(this));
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
  auto talkers = menu->ui->talkers();  // of the menu only they belong to the place
  talkers->alpha = 1;                  // another place's fade may still run
  fade(talkers);
}

void HubPanel::goTo(const Ref<TRELPopPanel>& next, Way way) {
  auto popups = PopCenter::getIns()->above(this);  // that came up by themselves: they go on over the next place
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
  settle();
  left_ = way;
  MainMenu::getIns()->onOut(this);
  if (seen) zoom(1, scaleOf(way), on<&HubPanel::showOutEnd>(this));
  baseShowOut();
  if (!seen && closed_) showOutEnd();
}

// At a logout it comes without a closing.
void HubPanel::dispose() {
  settle();
  MainMenu::getIns()->onOut(this);
  TRELPopPanel::dispose();
}

void HubPanel::zoom(double from, double to, const Callback<>& done) {
  scaleTo(from, 0);
  scaleTo(to, GameSetting::PanelTransTime, done);
}

void HubPanel::scaleTo(double scale, double seconds, const Callback<>& done) {
  if (foreground) tween(foreground, seconds, aboutTheMiddle(scale));
  retween(zoom_, scenery, seconds, aboutTheMiddle(scale), {.onComplete = done});
}

void HubPanel::settle() {
  for (auto& fade : std::exchange(fades_, {})) fade->complete();
  scaleTo(1, 0);
}
