/*
 * Runs the cottage screen: its buttons, its entrance animation and the small menu with the two
 * libraries. Each showing passes through init(), which closes the menu, restarts the animation and
 * refreshes the marks for achievements. Full screens are opened through leaveFor(), which closes
 * the cottage and names it as their opener, while settings and portraits pop up over it as new
 * instances.
 */
#include "screens/home/home_panel.h"

#include "framework/device/mobi_event.h"
#include "game/centers/quests/achi_center.h"
#include "game/centers/session/master_center.h"
#include "runtime/time/tween.h"
#include "screens/diary/diary_panel.h"
#include "screens/home/avatar_set_panel.h"
#include "screens/home/setting_panel.h"
#include "screens/library/lib_equip_list_panel.h"
#include "screens/library/lib_panel.h"
#include "screens/quests/achi_panel.h"
#include "screens/shared/places/hub_panel.h"
#include "ui/controls/vu_light_button.h"
#include "ui/controls/vu_loop_mc.h"

struct HomeMenuUI : UIComponent {
  Ref<VuLightButton> btn_mon, btn_equip;
  FIELDS(UIComponent, btn_mon, btn_equip)
};

struct HomePanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<Node> mc_top, mc_bottom, mc_topb, mc_bottomb, mc_title;
  Ref<VuLightButton> btn_close, btn_diary, btn_lib, btn_setting, btn_me;
  Ref<Clip> btn_achi;  // frame 2 is for keepers with a VIP card
  Ref<VuLoopMC> mc_tipAchi;
  Ref<HomeMenuUI> ui_menu;
  FIELDS(UIComponent, mc_top, mc_bottom, mc_topb, mc_bottomb, mc_title, btn_close, btn_diary, btn_lib, btn_setting,
         btn_me, btn_achi, mc_tipAchi, ui_menu)
};

void HomePanel::created() {
  PagePanel::created();
  addFullScreenSkin(ui_ = make<HomePanelUI>("ui.HomePanelUI"));
  ui_->btn_diary->onClick(on(this, [this] { leaveFor(DiaryPanel::getIns()); }));
  ui_->btn_lib->onClick(on<&HomePanel::showMenu>(this));
  ui_->btn_setting->onClick(on(this, [] { make<SettingPanel>()->popIn(); }));
  ui_->btn_me->onClick(on(this, [] { make<AvatarSetPanel>()->popIn(); }));
  ui_->ui_menu->btn_mon->onClick(on(this, [this] { leaveFor(LibPanel::getIns()); }));
  ui_->ui_menu->btn_equip->onClick(on(this, [this] { leaveFor(LibEquipListPanel::getIns()); }));
  // btn_achi is a Clip and not a VuLightButton, so its click listener and its touch light are set
  // up separately.
  ui_->btn_achi->addEventListener(MobiEvent::CLICK(), on(this, [this] { leaveFor(AchiPanel::getIns()); }));
  VuLightButton::btnTouchLight().setDisplay(ui_->btn_achi);
}

// Remembers the opener only if it is a place. The cottage is also opened by its own screens, such as the libraries,
// when they close. If they counted as openers, closing the cottage would open them again.
void HomePanel::popInWith(const Ref<TRELPopPanel>& opener) {
  // The cast gives null for an opener that isn't a HubPanel, and also when there is no opener.
  TRELPopPanel::popInWith(std::dynamic_pointer_cast<HubPanel>(opener));
}

void HomePanel::init() {
  PagePanel::init();
  // The instance is reused, so a menu left open by the last showing must not appear again.
  hideMenu();
  playEntrance();
  update();
}

void HomePanel::update() {
  // Frame 2 needs at least one VIP day left; 0 days give frame 1.
  ui_->btn_achi->gotoAndStop(MasterCenter::getIns()->getVipDay() > 0 ? 2 : 1);
  ui_->mc_tipAchi->visible = AchiCenter::getIns()->hasCompleteAchi();
}

void HomePanel::playEntrance() {
  auto slide = [](const Ref<Node>& band, double from, double to, double delay) {
    // Stops a slide that still runs from an earlier showing, as two tweens would compete for the
    // same y.
    killTweensOf(band.get());
    // The band is put at its start at once. Otherwise it would stand at its old position until the
    // delay is over.
    band->y = from;
    tween(band, 0.8, {To::y(to)}, {.delay = delay});
  };
  // The outer bands move 54 px each, the top one down and the bottom one up. They wait 0.4, so
  // they arrive at 1.2, after the two bands below, which arrive at 0.8.
  slide(ui_->mc_top, -89, -35, 0.4);
  slide(ui_->mc_bottom, 1050, 996, 0.4);
  slide(ui_->mc_topb, -130, -88, 0);
  slide(ui_->mc_bottomb, 120, 81, 0);
  for (auto& node : std::vector<Ref<Node>>{ui_->mc_title, ui_->btn_close, ui_->btn_achi, ui_->btn_diary, ui_->btn_lib,
                                           ui_->btn_setting, ui_->btn_me}) {
    node->alpha = 0;
    tween(node, 0.5, {To::alpha(1)});
  }
}

void HomePanel::leaveFor(const Ref<TRELPopPanel>& screen) {
  // Closes the cottage before the next screen opens. The cottage is still passed on as the opener,
  // so that the screen can lead back to it.
  showOut();
  screen->popInWith(refTo(this));
}

void HomePanel::showMenu() {
  ui_->ui_menu->visible = true;
  // The menu has no close button. The next tap, reported through nextTap_, hides it.
  nextTap_->await(on<&HomePanel::hideMenu>(this));
}

void HomePanel::hideMenu() { ui_->ui_menu->visible = false; }
