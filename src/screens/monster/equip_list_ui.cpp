/*
 * Shows the pieces that a monster wears and lets the player swap them. EquipListUI numbers its
 * slots and hands them the wearer, and each slot finds its piece in the bag by that number. A tap
 * leads through choose() and the picker to change(), whose request to MonsterCenter calls update()
 * back, so the slot is redrawn from the monster's record. onData() has to come before any tap,
 * because change() uses wearer_ without a check.
 */
#include "screens/monster/equip_list_ui.h"

#include "framework/display/app_layer.h"
#include "game/centers/farm/monster_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/model/equip_vo.h"
#include "game/model/game_sound.h"
#include "game/model/img_center.h"
#include "game/model/monster_vo.h"
#include "screens/shared/things/item_select_panel.h"
#include "screens/shared/things/item_tips.h"
#include "ui/controls/gesturer.h"
#include "ui/controls/vu_img_container.h"
#include "ui/sound/sound_center.h"

FIELDS_OF(EquipInstallUI, UIComponent, container_bg, container_item, mc_none)

void EquipInstallUI::onSkinComplete() {
  constexpr double SIZE = 70;
  container_bg->setSize(SIZE, SIZE);
  container_item->setSize(SIZE, SIZE);
  // Picture and marker take no taps themselves, which leaves them to the slot that the gesturer
  // listens on.
  container_item->tappable(false);
  mc_none->tappable(false);
  VuLightButton::btnTouchLight().setDisplay(container_bg);
  gestrue_ = make<Gesturer>(refTo(this));
  gestrue_->passTapWhenLongPressMode = true;
  gestrue_->addEventListener(Gesturer::TAP_OVER, on<&EquipInstallUI::choose>(this));
  gestrue_->addEventListener(Gesturer::LONG_PRESS, on<&EquipInstallUI::showTip>(this));
  gestrue_->start();
}

void EquipInstallUI::onData(const Ref<MonsterVo>& wearer) {
  wearer_ = wearer;
  update();
}

void EquipInstallUI::update() {
  constexpr double INSET = 10;
  // The cast gives null if the bag finds no item for this id or the item isn't an EquipVo. Both
  // count as an empty slot, with the background of rank 1.
  equipVo = std::dynamic_pointer_cast<EquipVo>(BagCenter::getIns()->getById(wearer_->equip(part)));
  container_bg->loadNetBitImg(equipVo ? ImgCenter::getItemBgImg(*equipVo, "M") : ImgCenter::getItemBgImgByRank(1, "M"));
  // The frame number is the part: slot 3 shows frame 3.
  mc_none->gotoAndStop(part);
  mc_none->visible = !equipVo;
  if (equipVo)
    container_item->loadNetBitImg(equipVo->imgsrc(), true, true, INSET);
  else
    container_item->reset();
}

void EquipInstallUI::choose() {
  // TAP_OVER can also arrive for a cancelled gesture, which must not open the picker.
  if (gestrue_->cancelled) return;
  SoundCenter::getIns()->play(GameSound::effect_click_mon);
  ItemSelectPanel::modeEquipInstall(part, on<&EquipInstallUI::change>(this));
}

// A null piece means taking the current one off. If the slot is empty already, no request is sent.
void EquipInstallUI::change(const Ref<ItemVo>& piece) {
  if (piece)
    MonsterCenter::getIns()->equipOn(wearer_->id, piece->id, on<&EquipInstallUI::update>(this));
  else if (wearer_->hasEquip(part))
    MonsterCenter::getIns()->equipOff(wearer_->id, part, on<&EquipInstallUI::update>(this));
}

void EquipInstallUI::showTip() {
  if (!equipVo) return;
  auto tip = EquipTip::getIns();
  AppLayer::app()->LAYER_AD->addChild(tip);
  tip->onData(equipVo);
  tip->showOn(refTo(this), false, false, false);
  nextTap_->await(on<&ItemTipBase::showOut>(tip.get()));
}

void EquipListUI::onSkinComplete() {
  slots_ = bindNumbered<EquipInstallUI>("ui_part");
  // Parts count from 1, the vector from 0: slots_[0] gets part 1. This must happen before
  // onData(), which looks the pieces up by part.
  for (size_t i = 0; i < slots_.size(); ++i) slots_[i]->part = int(i) + 1;
}

void EquipListUI::onData(const Ref<MonsterVo>& wearer) {
  for (auto& slot : slots_) slot->onData(wearer);
}
