/*
 * Raises a growth value of a chosen monster with a potion and shows its values before and after on
 * two cards. A click on the first card runs pick() and picked(), the yes button runs use(), and
 * the callback of MonsterCenter runs used(). The popup is either choosing or showing a result, and
 * update() switches between the two. continueHandler() leads back to choosing, with the same
 * monster.
 */
#include "screens/growth/cz_add_panel.h"

#include "framework/device/mobi_event.h"
#include "framework/effects/tween_effects.h"
#include "game/centers/farm/monster_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/model/growth_attributes.h"
#include "game/model/img_center.h"
#include "game/model/item_vo.h"
#include "game/rules/growth.h"
#include "runtime/text/text_field.h"
#include "screens/growth/growth_mon_ui.h"
#include "screens/shared/monsters/monster_select_panel.h"
#include "screens/shared/things/thing.h"
#include "ui/controls/vu_img_container.h"
#include "ui/controls/vu_light_button.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

struct CzAddPanelUI : GrowthPairUI {
  CzAddPanelUI() : GrowthPairUI("ui.CzAddPanelUI") {}
  Ref<VuLightButton> btn_continue;
  Ref<TextField> text_itemNum;
  Ref<VuImgContainer> container_item, container_item2;
  FIELDS(GrowthPairUI, btn_continue, text_itemNum, container_item, container_item2)

  void onSkinComplete() override {
    GrowthPairUI::onSkinComplete();
    // This card only shows the result, so it takes no taps.
    ui_growth2->tappable(false);
    for (auto& picture : {container_item, container_item2}) {
      picture->setSize(50, 50);
      picture->loadNetBitImg(ImgCenter::getItemImg(TalentPotion::item()));
    }
  }
};

void CzAddPanel::created() {
  TRELPopPanel::created();
  buffMode = false;
  addSkin(ui_ = make<CzAddPanelUI>());
  ui_->ui_growth1->ui_card->addEventListener(MobiEvent::CLICK(), on<&CzAddPanel::pick>(this));
  ui_->btn_yes->onClick(on<&CzAddPanel::use>(this));
  ui_->btn_continue->onClick(on<&CzAddPanel::continueHandler>(this));
}

void CzAddPanel::init() {
  asPopup();
  update(false);
}

// The second card keeps its last monster when it is emptied, so after a use this passes that
// monster and before that null.
void CzAddPanel::pick() { MonsterSelectPanel::modeSwitch(ui_->ui_growth2->mon, true, on<&CzAddPanel::picked>(this)); }

void CzAddPanel::picked(const Ref<MonsterVo>& mon) {
  ui_->ui_growth1->ondata(mon);
  update(false);
}

void CzAddPanel::update(bool result) {
  ui_->text_itemNum->text("×" + std::to_string(BagCenter::getIns()->getNum(TalentPotion::item())));
  ui_->mc_complete->visible = false;
  ui_->ui_growth2->visible = ui_->btn_continue->visible = result;
  // The button stays hidden until a monster has been picked. use() relies on this, as it
  // dereferences the monster without a check.
  ui_->btn_yes->visible = !result && ui_->ui_growth1->mon;
  ui_->ui_growth1->tappable(!result);
}

void CzAddPanel::use() {
  auto mon = ui_->ui_growth1->mon;
  if (auto refusal = TalentPotion{*mon}.refusal()) return Alert::showMsg(lang(refusal));
  // The monster itself has passed refusal() here, so any objection that is left is reported as a
  // missing item.
  if (whyNot(TalentPotion{*mon})) return Alert::showMsg(lang("缺少道具【{0}】", ItemVo::getName(TalentPotion::item())));
  ui_->ui_growth2->ondata(mon);  // still hidden; later the numbers count up from these values
  MonsterCenter::getIns()->addCz(mon->id, on<&CzAddPanel::used>(this));
}

void CzAddPanel::used() {
  update(true);
  auto& after = *ui_->ui_growth2;
  // Both cards hold the same monster object. The first card isn't redrawn, so its texts keep the
  // old numbers for comparison.
  after.ondata(after.mon, true);
  // The index in GROWTH_ATTRIBUTES is also the row on the card. Passing it as first and last row
  // lights just that row.
  for (size_t row = 0; row < GROWTH_ATTRIBUTES.size(); ++row) {
    if (GROWTH_ATTRIBUTES[row].name != MonsterCenter::getIns()->prevAddParaName) continue;
    ui_->startSwitchShow(row, row);
    make<FlashEffect>(2200, 0xFF66FF)->startEffect(after.rows[row].value);
  }
}

void CzAddPanel::continueHandler() {
  // The light may still be running if the player continues quickly.
  ui_->stopSwitchShow();
  ui_->ui_growth1->ondata(ui_->ui_growth2->mon, true);
  ui_->ui_growth2->setEmpty();
  update(false);
}
