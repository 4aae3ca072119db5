/*
 * Offers the next hatchery slot in either currency. A tap leads from ask through the confirmation
 * to buy, and the answer of StackCenter either closes the popup or unlocks it.
 */
#include "screens/farm/add_stack_panel.h"

#include "game/centers/farm/stack_center.h"
#include "game/model/cp.h"
#include "game/model/game_sound.h"
#include "monsters/farm/farm_hooks.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

static const bool showAddStackHooked = showAddStack.shownBy([](int position, const Callback<>& done) {
  make<AddStackPanel>(position)->popIn();
  // Called as soon as the popup has been opened, not when it closes.
  done();
});

Offer AddStackPanel::offer(Currency currency) const { return nextSlot(currency); }

void AddStackPanel::ask(Currency currency) {
  auto price = priceText(currency);
  Alert::yesno(lang("扩建农场"),
               currency == Currency::KE ? lang("是否消费 氪金{0} 扩建一个培养槽位？", CP::ke(price))
                                        : lang("是否消费 金币{0} 扩建一个培养槽位？", CP::money(price)),
               on<&AddStackPanel::buy>(this, currency));
}

void AddStackPanel::buy(Currency currency) {
  // Blocks a second purchase while the first is pending. Only a refusal unlocks the panel, because
  // success closes it.
  tappable(false);
  Callback<> done = on<&AddStackPanel::bought>(this, currency), refused = on<&AddStackPanel::tappable>(this, true);
  if (currency == Currency::KE)
    StackCenter::getIns()->buyKeStack(position, done, refused);
  else
    StackCenter::getIns()->buyStack(position, done, refused);
}

void AddStackPanel::bought(Currency currency) {
  if (currency == Currency::MONEY) GameSound::playSysVoice("addStack", true, true);
  if (showing()) closeHandler();
}
