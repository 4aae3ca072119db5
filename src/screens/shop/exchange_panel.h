#pragma once
// Exchanges materials for rewards. The exchange table groups its rows into teams. The panel offers the rows of one
// team.
//   ExchangePanel::getIns()->popInExchange("pve");
#include "ui/popups/trel_pop_panel.h"

struct ExchangePanelUI;

class ExchangePanel : public TRELPopPanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<ExchangePanel>(); }
  void popInExchange(const std::string& team);
  void init() override;

 private:
  void created() override;
  void selectHandler();
  void onNumComplete(const std::string& id, int times);
  void exchangeHandler();
  std::string mode_ = "shop";
  Ref<ExchangePanelUI> ui_;
};
