/*
 * Runs the ranch screen, which shows the ground of the current room and fades to another when the
 * player turns to it. init() shows the ground and starts listening, activity() and deactivity()
 * resume and pause, and reset() ends with a pause. Taps on a monster arrive as events of the
 * scenery and open menu_, whose buttons act on the monster in curMon. The bar and its tips are
 * refreshed when monsters change.
 */
#include "screens/farm/store_ground_panel.h"

#include "framework/drivers/activity_driver.h"
#include "game/centers/farm/monster_center.h"
#include "game/centers/farm/room_center.h"
#include "game/centers/farm/team_center.h"
#include "game/centers/session/game.h"
#include "game/model/game_sound.h"
#include "game/model/qel_event.h"
#include "monsters/farm/farm_hooks.h"
#include "monsters/farm/ground_mon.h"
#include "runtime/text/text_field.h"
#include "runtime/time/tween.h"
#include "screens/city/city_panel.h"
#include "screens/city/global_map_panel.h"
#include "screens/farm/farm_grounds.h"
#include "screens/farm/mon_menu_ui.h"
#include "screens/farm/stack_ground_panel.h"
#include "screens/farm/store_ground.h"
#include "screens/farm/store_ground_panel_ui.h"
#include "screens/monster/monster_list_panel.h"
#include "screens/monster/monster_view_panel.h"
#include "screens/rooms/room_list_panel.h"
#include "ui/controls/vu_loop_mc.h"
#include "ui/popups/reusable_panels.h"
#include "ui/sound/sound_center.h"
#include "ui/texts/lang.h"

// Returns the panel that carries out the actions of a monster's menu. Adds the panel to ReusablePanels, so that it is
// destroyed at the logout. Panels are usually added when they are shown, but this one may stay closed.
static Ref<MonsterViewPanel> actionsFor(const Ref<MonsterVo>& mon) {
  auto panel = MonsterViewPanel::getIns();
  ReusablePanels::getIns()->add(panel);
  panel->curvo = mon;
  return panel;
}

Ref<StoreGround> StoreGroundPanel::ground() { return FarmGrounds::getIns()->ranch(); }

void StoreGroundPanel::created() {
  HubPanel::created();
  zooms = {{scenery, 0.95, 1, 1.05, true}};
  ui_ = make<StoreGroundPanelUI>();
  auto& bar = *ui_->ui_bottom;
  bar.btn_prev->onClick(on<&StoreGroundPanel::turn>(this, -1));
  bar.btn_next->onClick(on<&StoreGroundPanel::turn>(this, 1));
  bar.btn_farmManage->onClick(on(this, [this] { goTo(RoomListPanel::getIns()); }));
  bar.btn_monList->onClick(on<&StoreGroundPanel::toMonsters>(this));
  bar.btn_zhanzheng->onClick(on<&StoreGroundPanel::zhanzhengHandler>(this));
  bar.btn_stackGround->onClick(on(this, [this] { goTo(StackGroundPanel::getIns(), Way::IN); }));
  bar.btn_outSide->onClick(on<&StoreGroundPanel::goOutside>(this));
  bar.ui_tip->btn_bg->onClick(on<&StoreGroundPanel::hideTip>(this));

  menu_ = make<MonMenuUI>();
  // curMon is read at the tap, since one menu serves all monsters. It is null once the menu has
  // closed, so these handlers must run before close().
  menu_->btn_feed->onClick(on(this, [this] { actionsFor(menu_->curMon->vo)->btnFeedHandler(); }));
  menu_->btn_gift->onClick(on(this, [this] { actionsFor(menu_->curMon->vo)->btnGiftHandler(); }));
  menu_->btn_talk->onClick(on(this, [this] { actionsFor(menu_->curMon->vo)->motouHandler(); }));
  menu_->btn_status->onClick(on(this, [this] { showFarmMonster(menu_->curMon->vo); }));
  scenery->addEventListener(GroundMon::SELECT,
                            on(this, [this](Event& event) { menu_->showout(event.targetAs<GroundMon>(), *this); }));
  // Lifting a monster or dragging the floor would leave the menu behind at its old place.
  for (auto drag : {GroundMon::LIFT, FarmGround::DRAGGED})
    scenery->addEventListener(drag, on<&MonMenuUI::close>(menu_.get()));
}

void StoreGroundPanel::init() {
  if (!enter(MenuLayout::STORE_GROUND, "farm", {ui_})) return;
  SoundCenter::getIns()->bgmPlay(GameSound::bgm_farm);
  showByCurRoom();
  ActivityDriver::getIns()->regist(on<&StoreGroundPanel::activity>(this), on<&StoreGroundPanel::deactivity>(this));
  for (auto change : {QELEvent::MONSTER_NUM_CHANGE, QELEvent::MONSTER_REMOVE, QELEvent::MONSTER_CHANGE_ROOM})
    whileShown(change, on<&StoreGroundPanel::updateInfo>(this));
  whileShown(QELEvent::MONSTER_MODE_CHANGE, on<&StoreGroundPanel::updateTip>(this));
  // A new level may open another place in the team.
  whileShown(QELEvent::ROLE_NUM_CHANGE, on<&StoreGroundPanel::updateTip>(this));
  updateTip();
  guide();
}

void StoreGroundPanel::reset() {
  ActivityDriver::getIns()->remove(on<&StoreGroundPanel::activity>(this), on<&StoreGroundPanel::deactivity>(this));
  menu_->close();
  deactivity();
}

void StoreGroundPanel::activity() {
  ground()->resume();
  updateTip();
}

void StoreGroundPanel::deactivity() {
  // During a fade the scenery holds more than one ground, and all of them must stop. The cast
  // relies on the scenery having no other children.
  for (auto& shown : scenery->children()) static_cast<StoreGround&>(*shown).pause();
}

// ---- the room --------------------------------------------------------------------------------------------------

void StoreGroundPanel::showByCurRoom() {
  constexpr double FADE = 0.5;
  // Pauses the old ground, which stays visible while it fades out. The new one is resumed below.
  deactivity();
  auto shown = ground();
  for (auto& other : scenery->children())
    if (other != shown)
      tween(other, FADE, {To::alpha(0)},
            {.onComplete = on<&VuSprite::removeFromStage>(static_cast<VuSprite*>(other.get()))});
  // If the player turns back during a fade, the ground is still in the scenery, and its old tween
  // would remove it at the end. That tween is stopped here, and the ground fades in again from the
  // alpha it has, say 0.4, instead of from 0.
  killTweensOf(shown.get());
  if (!shown->parent()) shown->alpha = 0;
  tween(shown, FADE, {To::alpha(1)});
  // Adding the ground last puts it above the fading one. This must come before resume(), which
  // does nothing off the stage.
  scenery->addChild(shown);
  shown->resume();
  updateInfo();
}

void StoreGroundPanel::turn(int rooms) {
  auto grounds = FarmGrounds::getIns();
  // Setting cur() also saves the room for the next run. showByCurRoom() then reads it back through
  // ground().
  grounds->cur(RoomCenter::getIns()->getRoomWithPosition(grounds->cur(), rooms));
  showByCurRoom();
}

void StoreGroundPanel::updateInfo() { ui_->ui_bottom->onData(*FarmGrounds::getIns()->cur()); }

void StoreGroundPanel::updateTip() {
  auto& bar = *ui_->ui_bottom;
  int grown = MonsterCenter::getIns()->numNewGrowUp();
  bar.ui_tip->visible = grown > 0;
  bar.ui_tip->text_text->htmlText("<b>" + std::to_string(grown) + lang("</b> 只魔物成长了！"));
  bar.mc_tipTeam->visible = TeamCenter::getIns()->checkTeamHasEmpty();
}

void StoreGroundPanel::hideTip() {
  // The count must be reset first, because updateTip() hides the tip when it is 0.
  MonsterCenter::getIns()->resetNewGrowUp();
  updateTip();
}

// ---- leaving ---------------------------------------------------------------------------------------------------

void StoreGroundPanel::toMonsters() {
  // Not goTo(), because MonsterListPanel::show() opens the list itself and takes the room and this
  // panel.
  leave(Way::STAY);
  MonsterListPanel::show(FarmGrounds::getIns()->cur(), refTo(this));
}

void StoreGroundPanel::goOutside() {
  // With a curCityId of 0 there is no city to show, so the way leads to the global map.
  if (Master->curCityId == 0)
    goTo(GlobalMapPanel::getIns(), Way::OUT);
  else
    goTo(CityPanel::getIns(), Way::OUT);
}
