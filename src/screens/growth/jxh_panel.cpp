/*
 * Shows how far the monster in a slot has been bred and lets the player spend items on further
 * steps. created() ties each bottle to its index in GROWTH_ATTRIBUTES, and that index travels
 * through breed() to bred(). breed() checks the allowance and the bag, then passes the request to
 * StackCenter, whose answer arrives in bred(). update() redraws everything from curStack, curMon,
 * the bag and the keeper's history, so the panel keeps no figures of its own.
 */
#include "screens/growth/jxh_panel.h"

#include "framework/effects/tween_effects.h"
#include "game/centers/adventure/effect_center.h"
#include "game/centers/farm/stack_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/centers/session/game.h"
#include "game/model/game_sound.h"
#include "game/model/growth_attributes.h"
#include "game/model/history_vo.h"
#include "game/model/img_center.h"
#include "game/model/item_vo.h"
#include "game/model/qel_event.h"
#include "game/rules/growth.h"
#include "runtime/display/clip.h"
#include "runtime/text/text_field.h"
#include "screens/monster/monster_view_panel.h"
#include "screens/shared/things/thing.h"
#include "ui/controls/vu_img_container.h"
#include "ui/controls/vu_light_button.h"
#include "ui/hints/tip_center.h"
#include "ui/popups/alert.h"
#include "ui/sound/sound_center.h"
#include "ui/texts/figures.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

struct JxhPanelUI : UIComponent {
  JxhPanelUI() : UIComponent("ui.JxhPanelUI") {}
  Ref<VuLightButton> btn_close;
  Ref<VuImgContainer> container_q, container_item, container_item2;
  Ref<TextField> text_monName, text_monNum, text_monFeedLevel, text_exp, text_itemNum, text_leftNum;
  Ref<Node> mc_exp;
  Ref<VuLightButton> btn_hp, btn_atk, btn_def, btn_dex;
  Ref<TextField> text_hpNum, text_atkNum, text_defNum, text_dexNum;
  Ref<Clip> mc_hpQuality, mc_atkQuality, mc_defQuality, mc_dexQuality;
  FIELDS(UIComponent, btn_close, container_q, container_item, container_item2, text_monName, text_monNum,
         text_monFeedLevel, text_exp, text_itemNum, text_leftNum, mc_exp, btn_hp, btn_atk, btn_def, btn_dex, text_hpNum,
         text_atkNum, text_defNum, text_dexNum, mc_hpQuality, mc_atkQuality, mc_defQuality, mc_dexQuality)

  struct Row {
    Ref<VuLightButton> bottle;
    Ref<TextField> left;
    Ref<Clip> mark;
  };
  std::vector<Row> rows;  // in the order of GROWTH_ATTRIBUTES

  void onSkinComplete() override {
    container_q->setSize(115, 115);
    container_item->setSize(40, 40);
    container_item2->setSize(40, 40);
    // Copies the references, so the fields must already be set here. The index of a row is also
    // used for GROWTH_ATTRIBUTES; another order would show and breed the wrong attribute.
    rows = {{btn_hp, text_hpNum, mc_hpQuality},
            {btn_atk, text_atkNum, mc_atkQuality},
            {btn_def, text_defNum, mc_defQuality},
            {btn_dex, text_dexNum, mc_dexQuality}};
  }
};

void JxhPanel::created() {
  TRELPopPanel::created();
  addSkin(ui_ = make<JxhPanelUI>());
  // Needs the rows that onSkinComplete() fills, so it comes after addSkin(). The postfix ++ gives
  // the first bottle index 0 and the last one 3.
  for (size_t attribute = 0; auto& row : ui_->rows) row.bottle->onClick(on<&JxhPanel::breed>(this, attribute++));
}

void JxhPanel::init() {
  // Leaves before update(), which dereferences curStack.
  if (!curStack) return showOut();
  dim();
  closeOnBack();
  whileShown(QELEvent::MONSTER_MODE_CHANGE, on<&JxhPanel::modeChanged>(this));
  update();
}

// Also hides the info in the monster view. init() and modeChanged() call showOut() directly, so
// they leave that view as it is.
void JxhPanel::closeHandler() {
  showOut();
  MonsterViewPanel::getIns()->hideInfo();
}

// Closes the panel if its own monster has changed mode. For another monster of the same species a
// redraw is enough, because the history figures are kept by species.
void JxhPanel::modeChanged(const Ref<MonsterVo>& changed) {
  if (changed == curMon) return showOut();
  if (changed->type == curMon->type) update();
}

void JxhPanel::update() {
  ui_->container_q->loadNetBitImg(curMon->getImg("1"));
  ui_->text_monName->text(curMon->name());
  showProficiency();
  int item = curMon->getJxhItemType();
  for (auto& picture : {ui_->container_item, ui_->container_item2}) {
    picture->loadNetBitImg(ImgCenter::getItemImg(item));
    TipCenter::registTextTip(picture, ItemVo::getTip(item), TipDirectionType::MOBI_UP);
  }
  ui_->text_itemNum->text(std::to_string(BagCenter::getIns()->getNum(item)));
  for (size_t i = 0; auto& row : ui_->rows) {
    int steps = (*curStack).*GROWTH_ATTRIBUTES[i++].bred;
    // At the limit the bottle disappears, so breed() can't be started for this attribute. With a
    // limit of 2 and one step taken, the bottle stays and the text is fraction(1, 2).
    row.bottle->visible = steps < FineBreeding::MOST_STEPS;
    row.left->text(fraction(FineBreeding::MOST_STEPS - steps, FineBreeding::MOST_STEPS));
    row.mark->visible = steps > 0;
    // Frame 1 belongs to zero steps, when the mark is hidden. One step shows frame 2, two steps
    // show frame 3.
    row.mark->gotoAndStop(steps + 1);
  }
  // Without an allowance, the text is a lone 0. With 5 allowed and 3 used it is "2/5", with the 2
  // in its own font size.
  int allowed = curStack->maxJxhNum(), left = allowed == 0 ? 0 : allowed - curStack->curJxhNum();
  ui_->text_leftNum->htmlText(Paster::font(std::to_string(left), "", 30) +
                              (allowed == 0 ? "" : "/" + std::to_string(allowed)));
}

void JxhPanel::showProficiency() {
  auto& history = *Master->history;
  int type = curMon->type, progress = history.getFeedExpCurrent(type), span = history.getFeedExpNext(type);
  ui_->text_monNum->text(std::to_string(history.getNumFeedMonster(type)));
  ui_->text_monFeedLevel->htmlText(Paster::font("LV:", "", 20) + std::to_string(history.getFeedLevel(type)));
  // A span of 0 means that there is no next level. It gets its own text here and a full bar below,
  // which also avoids a division by zero.
  ui_->text_exp->text(span == 0 ? "MAX" : "NEXT：" + fraction(progress, span));
  // The cast keeps the fraction: 30 of 120 gives 0.25, where integer division would give 0.
  ui_->mc_exp->scaleX = span == 0 ? 1 : double(progress) / span;
}

void JxhPanel::breed(size_t attribute) {
  int item = curMon->getJxhItemType();
  // The zero allowance must be tested first. Otherwise 0 >= 0 would match the next branch, and the
  // player would read that the maximum is used up.
  if (curStack->maxJxhNum() == 0)
    Alert::yes(lang("提示"), lang("还无法进行精细化培育，请先提升物种的培育熟练等级。"));
  else if (curStack->curJxhNum() >= curStack->maxJxhNum())
    Alert::yes(lang("提示"), lang("已达到当前培育熟练等级的最高可培育次数！"));
  else if (BagCenter::getIns()->getNum(item) <= 0)
    Alert::yes(lang("提示"), lang("缺少培育道具【{0}】", itemOfType(item)->name()));
  else
    StackCenter::getIns()->addQuality(curStack->id, GROWTH_ATTRIBUTES[attribute].name,
                                      on<&JxhPanel::bred>(this, attribute));
}

// Runs when StackCenter reports success. The closing update() reads the new step count from
// curStack; for a first step, it also makes the mark visible on which the flash has just started.
void JxhPanel::bred(size_t attribute) {
  auto& mark = ui_->rows[attribute].mark;
  SoundCenter::getIns()->play(GameSound::effect_monLevelUp);
  Point at = mark->toStage({17, 17});
  EffectCenter::open_effect(at.x, at.y);
  make<FlashEffect>(900)->startEffect(mark);
  update();
}
