/*
 * Fills the cells of monster lists and turns taps into selections. The base class draws the card
 * and handles the click: tapped() plays the sound and calls chosen(), where each kind of cell
 * decides what to send. The subclasses add their own marks in onData().
 */
#include "screens/shared/monsters/monster_cells.h"

#include "framework/device/mobi_event.h"
#include "framework/frames/bit_sprite.h"
#include "framework/frames/ff.h"
#include "game/model/game_sound.h"
#include "game/model/lib_vo.h"
#include "game/model/monster_vo.h"
#include "runtime/text/text_field.h"
#include "screens/shared/monsters/mon_card_big_view_ui.h"
#include "ui/controls/vu_img_container.h"
#include "ui/controls/vu_light_button.h"
#include "ui/sound/sound_center.h"

// The two marks are `rare` because some art lacks them, so they must be tested for null before
// use.
FIELDS_OF(MonsterCardCell, VuSliderListItem, ui_card, text_level, rare(mc_inteam), rare(mc_explore))
FIELDS_OF(MonsterSelectSliderListItem, MonsterCardCell, container_tp)

void MonsterCardCell::onSkinComplete() {
  for (auto& mark : {mc_inteam, mc_explore})
    if (mark) mark->visible = false;
  VuLightButton::btnTouchLight().setDisplay(refTo(this));
  addEventListener(MobiEvent::CLICK(), on<&MonsterCardCell::tapped>(this));
}

bool MonsterCardCell::showMonster(const Ref<MonsterVo>& mon) {
  ui_card->onDataTypeMon(mon);
  bool hatched = mon->process >= MonsterProcess::IN_STACK;
  text_level->visible = hatched;
  tappable(hatched);
  text_level->htmlText(levelText(*mon, true));
  return hatched;
}

void MonsterCardCell::tapped() {
  SoundCenter::getIns()->play(GameSound::effect_click_mon);
  chosen();
}

void MonsterSelectSliderListItem::onData(const Value& monster) {
  auto mon = monster.as<MonsterVo>();
  // showMonster() must stand first: it draws the card, and the other conditions only decide about
  // the mark. An unhatched monster gets no mark.
  if (showMonster(mon) && breaksThrough && breaksThrough(*mon))
    container_tp->loadNetBitImg("data/img/common/tp_icon.png");
  else
    container_tp->reset();
}

void MonsterLibSliderListItem::onData(const Value& entry) {
  constexpr Point NEW_MARK{127.5, 14};  // in the upper right corner of the card
  auto species = entry.as<LibTypeVo>();
  // Creates the mark once, at the first data, and later calls only switch it on or off.
  if (!newMark_) {
    addChild(newMark_ = FF::getBS("ui.LibImgNew", false));
    newMark_->name = "img_new";
    newMark_->x = NEW_MARK.x;
    newMark_->y = NEW_MARK.y;
  }
  ui_card->onDataTypeLib(*species);
  text_level->text("NO." + std::to_string(species->no));
  tappable(species->unlock());
  newMark_->visible = species->unlock() && species->recNew();
}

void MonsterLibSliderListItem::chosen() {
  // Hides the mark at once, without waiting for the list to send new data.
  newMark_->visible = false;
  sendSelect();
}
