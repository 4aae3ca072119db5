/*
 * Draws one position of a team and turns touches on it into events for the list. onData() decides
 * whether the position is locked, and showMonster() then fills or clears the card. Changes of
 * monsters lead back to showMonster(), so the card stays current without new data for the list.
 */
#include "screens/team/team_list_item.h"

#include "game/centers/session/game.h"
#include "game/model/game_sound.h"
#include "game/model/monster_vo.h"
#include "game/model/qel_event.h"
#include "game/model/team_vo.h"
#include "runtime/text/text_field.h"
#include "screens/shared/monsters/mon_card_mid_ui.h"
#include "ui/controls/gesturer.h"
#include "ui/controls/vu_light_button.h"
#include "ui/sound/sound_center.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

FIELDS_OF(TeamListItem, VuListItem, mc_lock, mc_empty, mc_explore, ui_card, text_unlocklv)

void TeamListItem::onSkinComplete() {
  gesturer_ = make<Gesturer>(refTo<Node>(this));
  gesturer_->start();
  gesturer_->addEventListener(Gesturer::LONG_PRESS, on<&TeamListItem::pressHandler>(this));
  gesturer_->addEventListener(Gesturer::TAP_OVER, on<&TeamListItem::clickHandler>(this));
  VuLightButton::btnTouchLight().setDisplay(refTo(this));
  for (auto change : {QELEvent::MONSTER_NUM_CHANGE, QELEvent::MONSTER_SKIN_CHANGE})
    change.subscribe(on<&TeamListItem::numChangeHandler>(this));
  QELEvent::MONSTER_EQUIP_CHANGE.subscribe(on<&TeamListItem::showMonster>(this));
}

// Also null before the first data arrives and while no keeper is loaded, because the subscribed
// events can come at such a time.
Ref<MonsterVo> TeamListItem::monster() const {
  auto position = data_.as<TeamPositionVo>();
  return position && Master && position->hasMonster() ? position->monster() : nullptr;
}

// A position with unlock level 10 is locked at level 9 and open at level 10. The lock must be set
// before showMonster(), which reads its visibility.
void TeamListItem::onData(const Value& position) {
  int level = position.as<TeamPositionVo>()->unlockLevel();
  bool locked = Master->level < level;
  tappable(!locked);
  mc_lock->visible = text_unlocklv->visible = locked;
  mc_empty->visible = !locked;
  text_unlocklv->htmlText(Paster::font(std::to_string(level), "#ffe07a") + lang(" 级解锁"));
  showMonster();
}

void TeamListItem::showMonster() {
  auto mon = mc_lock->visible ? nullptr : monster();
  // An empty position has no details to show, so a long press on it counts as a tap.
  gesturer_->passTapWhenLongPressMode = mon != nullptr;
  mc_explore->visible = mon && mon->inExploreTeam;
  if (!mon) return ui_card->reset();
  ui_card->onData(*mon);
  ui_card->showOut(mon->inExploreTeam);
}

// The event arrives for changes of other monsters too, so only the position that holds the changed
// one is redrawn.
void TeamListItem::numChangeHandler(const Ref<MonsterVo>& changed) {
  if (changed == monster()) showMonster();
}

void TeamListItem::clickHandler() {
  if (gesturer_->cancelled) return;
  SoundCenter::getIns()->play(GameSound::effect_click_mon);
  sendSelect();
}

// Does nothing on an empty position, which has no monster to view.
void TeamListItem::pressHandler() {
  if (auto mon = monster()) dispatchEvent(QELEvent(QELEvent::VIEW_MON, mon->id, true));
}
