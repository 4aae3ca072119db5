/*
 * Shows the next offer for each currency and blocks those that are sold out or known to be out of
 * reach. sides pairs each currency with its controls, so that created and update handle both
 * columns in one loop. Derived classes supply the offers and act on the tap.
 */
#include "screens/farm/expand_panel.h"

#include "game/centers/session/game.h"
#include "game/model/cp.h"
#include "runtime/text/text_field.h"
#include "ui/controls/vu_light_button.h"
#include "ui/texts/lang.h"

namespace {
constexpr uint32_t LACKING = 0xFF7A66, WHITE = 0xFFFFFF, GOLD = 0xFFE07A;  // text colours on dark plates

struct Side {
  Currency currency;
  Ref<VuLightButton> button;
  Ref<TextField> count, level, price;
  Ref<Node> icon, soldOut;
};
}  // namespace

struct ExpandPanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuLightButton> btn_close, btn_add, btn_keadd;
  Ref<TextField> text_addNum, text_level, text_money, text_keaddNum, text_kelevel, text_ke;
  Ref<Node> mc_money, mc_ke, mc_moneyOver, mc_keOver;
  FIELDS(UIComponent, btn_close, btn_add, btn_keadd, text_addNum, text_level, text_money, text_keaddNum, text_kelevel,
         text_ke, mc_money, mc_ke, mc_moneyOver, mc_keOver)

  std::vector<Side> sides() const {
    // Each Side holds references to the nodes of the skin, so a change made through this temporary
    // list appears on screen.
    return {{Currency::MONEY, btn_add, text_addNum, text_level, text_money, mc_money, mc_moneyOver},
            {Currency::KE, btn_keadd, text_keaddNum, text_kelevel, text_ke, mc_ke, mc_keOver}};
  }
};

// Gives the price whichever currency the offer uses, provided that the other amount is 0.
static int amountOf(const Offer& offer) { return offer.cost.money + offer.cost.ke; }

std::string ExpandPanel::priceText(Currency currency) const { return "×" + std::to_string(amountOf(offer(currency))); }

void ExpandPanel::created() {
  TRELPopPanel::created();
  buffMode = false;
  addSkin(ui_ = make<ExpandPanelUI>(art_));
  for (auto& side : ui_->sides()) side.button->onClick(on<&ExpandPanel::ask>(this, side.currency));
}

void ExpandPanel::init() {
  asPopup();
  update();
}

void ExpandPanel::update() {
  for (auto& side : ui_->sides()) {
    auto next = offer(side.currency);
    bool poor = next.learnt && lackOf(next.cost), young = next.learnt && Master->level < next.level;
    side.soldOut->visible = next.soldOut;
    side.count->visible = side.level->visible = side.price->visible = side.icon->visible = !next.soldOut;
    // bought counts past purchases, so after two of them the text announces the third.
    side.count->text(lang("第 {0} 次扩建", next.bought + 1));
    side.level->text(next.learnt ? "Lv" + std::to_string(next.level) : "??");
    side.price->text(next.learnt ? priceText(side.currency) : "??");
    side.level->textColour(young ? LACKING : WHITE);
    side.price->textColour(poor ? LACKING : side.currency == Currency::KE ? CP::KE : GOLD);
    side.button->usable(!next.soldOut && !poor && !young);
  }
}
