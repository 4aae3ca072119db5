#pragma once
// A small shop, used by the game room, events and stories. The shop table groups its rows into teams. This shop offers
// the day's goods of one team, for gems and for gold.
#include "ui/popups/trel_pop_panel.h"

class ShopShelf;
struct ShopListPanelUI;

class ShopListPanel : public TRELPopPanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<ShopListPanel>(); }
  static void showWithTeam(const std::string& team, const Callback<>& closed = {});
  void popInShop(const std::string& team = "shop");
  void init() override;

 private:
  void created() override;
  void update();
  void secondHandler();
  std::string team_ = "shop";
  Ref<ShopListPanelUI> ui_;
  Ref<ShopShelf> shelf_;
};
