/*
 * Runs a spin as a chain of callbacks: roll buys one exchange, drawn finds the slot of the prize
 * and turns the arrow, stopped plays the effects, reveal shows the reward, and rest makes the
 * panel usable again. spinning_ locks the panel from roll until rest, so a new way out of the
 * chain must end in rest too. The chosen wheel is in the static cur, which all panels share.
 */
#include "screens/events/roll_panel.h"

#include "framework/drivers/scope.h"
#include "framework/effects/tween_effects.h"
#include "framework/maths/random.h"
#include "game/centers/adventure/effect_center.h"
#include "game/centers/goods/shop_center.h"
#include "game/model/game_sound.h"
#include "game/model/item_vo.h"
#include "game/model/qel_event.h"
#include "game/model/reward_result_vo.h"
#include "game/tables/table.h"
#include "game/tables/trade_rows.h"
#include "runtime/text/text_field.h"
#include "screens/shared/rewards/reward_show_panel.h"
#include "screens/shared/things/item_card_ui.h"
#include "ui/controls/vu_img_container.h"
#include "ui/controls/vu_light_button.h"
#include "ui/popups/alert.h"
#include "ui/sound/sound_center.h"
#include "ui/texts/figures.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

struct RollPanelUI : UIComponent {
  using UIComponent::UIComponent;
  // A slot's index decides the angle to which the arrow turns, so the numbers of the skin's item_
  // children must follow the order on the wheel.
  std::vector<Ref<ItemCardUI>> slots;
  Ref<ItemCardUI> item_cost;
  Ref<TextField> text_condition;
  Ref<VuLightButton> btn_roll, btn_close;
  Ref<Node> mc_arrow;
  Ref<VuImgContainer> container_img;
  FIELDS(UIComponent, item_cost, text_condition, btn_roll, btn_close, mc_arrow, container_img)
  void onSkinComplete() override { slots = bindNumbered<ItemCardUI>("item_"); }
};

namespace {
constexpr double FULL_TURNS = 20 * 360, SLOT_ANGLE = 60, SPIN_TIME = 2.5;
// A slot reaches 30 degrees to each side of its middle, so 15 keeps the arrow well away from the
// borders.
constexpr int SCATTER = 15;  // largest deviation from the middle of a slot, in degrees
constexpr int PAUSE = 300;   // ms between the stop of the arrow and the display of the reward
}  // namespace

void RollPanel::created() {
  TRELPopPanel::created();
  buffMode = false;
  addSkin(ui_ = make<RollPanelUI>("ui.RollPanelUI"));
  ui_->btn_roll->onClick(on<&RollPanel::roll>(this));
  ui_->item_cost->modeNeed = true;
}

void RollPanel::init() {
  // The price, the limit and the prizes all come from this row, so nothing below may run without
  // it.
  if (!Table::exchange_info.has(cur.itemExchangeID())) {
    Alert::showMsg("can't find item by id:" + Paster::escape(cur.itemExchangeID()));
    return showOut();
  }
  asPopup();
  whileShown(QELEvent::DAY_CHANGE, on<&RollPanel::update>(this));
  ui_->container_img->fillNetBitImg(cur.bgImgSrc());
  auto prizes = cur.rewardItems();
  for (size_t i = 0; i < ui_->slots.size(); ++i) {
    // Slots beyond the last prize get null: with 5 prizes, slot 5 is empty.
    ui_->slots[i]->onItemVo(i < prizes.size() ? prizes[i] : nullptr);
    // A hidden card still holds its item, which drawn needs to find the slot.
    ui_->slots[i]->visible = !cur.hideItem();
  }
  update();
}

void RollPanel::update() {
  auto price = cur.needItemVo();
  auto& limit = cur.itemExchangeVo().exchangeCondition;
  int left = ShopCenter::getIns()->getExchangeLeftNum(cur.itemExchangeID());
  ui_->item_cost->onItemVo(price);
  ui_->text_condition->visible = !limit.none();
  ui_->text_condition->text((limit["exchangeType"] == "EVERYDAY" ? lang("每日次数：") : lang("剩余次数：")) +
                            fraction(left, limit["exchangeNum"].whole()));
  ui_->btn_roll->usable(left > 0 && !describe(price).lacking());
}

void RollPanel::closeHandler() {
  // Closing during a spin would take the panel away before the reward is shown.
  if (!spinning_) showOut();
}

void RollPanel::roll() {
  // Tests and sets the lock in one step: the first tap sees false and goes on, a second sees true
  // and buys nothing.
  if (std::exchange(spinning_, true)) return;
  ShopCenter::getIns()->exchangeItem(cur.itemExchangeID(), 1, on<&RollPanel::drawn>(this), false,
                                     on<&RollPanel::rest>(this));
}

void RollPanel::drawn(const Ref<RewardResultVo>& reward) {
  auto won = reward->getItems();
  auto slot = std::ranges::find_if(ui_->slots, [&](auto& card) {
    // Compares the count as well as the type, because the same item may be on the wheel in
    // different amounts. Only the first item won counts, and empty slots are skipped.
    auto& prize = card->getItem();
    return prize && !won.empty() && prize->type == won[0]->type && prize->num == won[0]->num;
  });
  if (slot == ui_->slots.end()) {
    Alert::showMsg("rewardData error:" + Paster::escape(cur.id));
    // No tween starts on this path, so nothing else would release the lock.
    return rest();
  }
  // Kept in a member because reveal needs it only after the spin and the pause.
  reward_ = reward;
  size_t index = size_t(slot - ui_->slots.begin());
  ui_->btn_roll->visible = ui_->btn_close->visible = false;
  // Removes the full turns of the previous spin. Otherwise the arrow would already be near its new angle, and would
  // hardly turn.
  ui_->mc_arrow->rotation = std::remainder(ui_->mc_arrow->rotation, 360);
  // For slot 2 the target is 7200 + 120, give or take 15, so the arrow stops between 105 and 135
  // degrees. The remainder above keeps the direction: 7500 becomes -60, which looks the same as
  // 300.
  tween(ui_->mc_arrow, SPIN_TIME,
        {To::rotation(FULL_TURNS + SLOT_ANGLE * double(index) + Random::integer(-SCATTER, SCATTER))},
        {.onComplete = on<&RollPanel::stopped>(this, index)});
  SoundCenter::getIns()->play(GameSound::soundName("effect_rollgame"));
}

void RollPanel::stopped(size_t slot) {
  auto& card = ui_->slots[slot];
  // The point is in the card's own coordinates and has to be converted for the effect, which isn't
  // placed inside the card.
  Point middle = card->toStage({35, 30});
  EffectCenter::open_effect(middle.x, middle.y);
  make<FlashEffect>()->startEffect(card);
  SoundCenter::getIns()->play(GameSound::soundName("effect_rollover"));
  scope().after(PAUSE, on<&RollPanel::reveal>(this));
}

void RollPanel::reveal() { RewardShowPanel::showByVo(*reward_, on<&RollPanel::rest>(this)); }

void RollPanel::rest() {
  spinning_ = false;
  ui_->btn_roll->visible = ui_->btn_close->visible = true;
  // The spin may have changed the number left and the player's stock, on which the button depends.
  update();
}
