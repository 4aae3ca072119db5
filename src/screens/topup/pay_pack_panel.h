#pragma once
// The details of a good that costs real money: its picture, its contents, its price and how many are left.
//   PayPackPanel::getIns()->popByPayId(PayPackPanel::VIP_CARD);
#include "game/tables/named_rows.h"
#include "ui/popups/trel_pop_panel.h"

struct PayPackPanelUI;
struct PayRow;

class PayPackPanel : public TRELPopPanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<PayPackPanel>(); }
  static constexpr auto VIP_CARD = "301"_pay;

  // popByPayId() and view() open the panel. They do nothing while payments are closed.
  void popByPayId(const std::string& id);  // if players pay by card, opens the card payment instead
  void view(const PayRow& good, const Callback<>& closed = {});
  void init() override;

 private:
  void created() override;
  void update();
  void buyHandler();
  const PayRow* good_ = nullptr;
  Ref<PayPackPanelUI> ui_;
};
