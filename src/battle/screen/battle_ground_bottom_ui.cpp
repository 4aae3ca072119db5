/*
 * Fills the bar below the battlefield with one cell per listed unit and shows the state of
 * automatic skills. The list creates the cells and hands each its unit through onData(), which
 * loads the pictures and level. Taps and drags on a cell are passed on together with the unit it
 * shows at that moment.
 */
#include "battle/screen/battle_ground_bottom_ui.h"

#include "battle/screen/battle_skill_ui.h"
#include "battle/unit/battle_mon.h"
#include "framework/device/mobi_event.h"
#include "framework/frames/net_bit_img.h"
#include "game/model/img_center.h"
#include "game/model/monster_vo.h"
#include "monsters/mon_card_small_ui.h"
#include "runtime/display/input.h"
#include "ui/controls/gesturer.h"
#include "ui/controls/vu_bar.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/controls/vu_data_list.h"
#include "ui/controls/vu_img_container.h"
#include "ui/controls/vu_light_button.h"

FIELDS_OF(BattleMonItem, VuListItem, text_level, img_select, container_img)
FIELDS_OF(BattleGroundBottomUI, UIComponent, text_ap, bar_ap, list_team1, ui_skill1, ui_skill2, mc_autoSkill,
          btn_autoSkill)

void BattleMonItem::onSkinComplete() {
  // The children ignore taps, so that the cell itself receives them.
  img_select->visible = childrenTakeTaps = false;
  container_img->setSize(PICTURE, PICTURE);
  board_ = make<NetBitImg>("", BOARD, BOARD);
  // Centres the larger board on the picture: a board of 100 around a picture of 80 would start 10
  // further left and up.
  board_->moveTo(container_img->x - (BOARD - PICTURE) / 2, container_img->y - (BOARD - PICTURE) / 2);
  skinAsContainer()->addChildAt(board_, skinAsContainer()->childIndex(container_img.get()) + 1);
  VuLightButton::btnTouchLight().setDisplay(refTo(this));
  // `curmon` is read when the event arrives, not now, so a cell that has been given another unit
  // reports the new one.
  addEventListener(MobiEvent::CLICK(), on(this, [this] { onTap(curmon); }));
  gesture_ = make<Gesturer>(refTo(this), true);
  gesture_->dragLength = 80;
  gesture_->addEventListener(Gesturer::DRAG, on(this, [this](PointerEvent& touch) { onDrag(curmon, touch); }));
  gesture_->start();
}

void BattleMonItem::onData(const Value& unit) {
  auto mon = unit.as<BattleMon>().get();
  // The same unit again changes nothing, which saves reloading its pictures.
  if (std::exchange(curmon, mon) == mon) return;
  board_->load(ImgCenter::getBattleMonBoard(mon->vo->quality));
  container_img->loadNetBitImg(mon->vo->getImg("avatar"), true, true, 0);
  text_level->htmlText(levelLabel(mon->monVo->level));
}

void BattleMonItem::selected(bool on) {
  VuListItem::selected(on);
  img_select->visible = on;
}

void BattleMonItem::dispose() {
  // The cell only borrows the unit, so it drops the pointer before its own parts go.
  curmon = nullptr;
  gesture_->dispose();
  VuListItem::dispose();
}

// cells() depends on this class, because it casts the list's items without a check.
void BattleGroundBottomUI::onSkinComplete() { list_team1->itemClass<BattleMonItem>(); }

std::vector<BattleMonItem*> BattleGroundBottomUI::cells() const {
  std::vector<BattleMonItem*> all;
  for (auto& cell : list_team1->itemArray()) all.push_back(static_cast<BattleMonItem*>(cell.get()));
  return all;
}

// Keeps the button's state and the running animation in step.
void BattleGroundBottomUI::autoSkillMode(bool open) {
  btn_autoSkill->selected(open);
  open ? mc_autoSkill->play() : mc_autoSkill->stop();
}
