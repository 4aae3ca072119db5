#pragma once
// One good for real money in full: its picture, what is in it, its price and how many are left.
//   PayPackPanel::getIns()->popByPayId(PayPackPanel::VIP_CARD);
#include "game/tables/named_rows.h"
#include "ui/popups/trel_pop_panel.h"

struct PayPackPanelUI;
struct PayRow;

class PayPackPanel : public TRELPopPanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<PayPackPanel>(); }
  static constexpr auto VIP_CARD = "301"_pay;

  // Neither shows while paying is closed.
  void popByPayId(const std::string& id);  // in the edition of cards, their payment
  void view(const PayRow& good, const Callback<>& closed = {});
  void init() override;

 private:
  void created() override;
  void update();
  void buyHandler();
  const PayRow* good_ = nullptr;
  Ref<PayPackPanelUI> ui_;
};
