#pragma once
// Asks how many. It is the game's number chooser, and the way to use an item of the bag:
//   UseItemPanel::pickNumber(describe(potion), {.maxNum = 5, .startAtMax = true}, on<&Panel::speedUp>(this));
//   UseItemPanel::useItem(item);
#include "screens/shared/things/thing.h"
#include "ui/popups/trel_pop_panel.h"

class ItemVo;
struct UseItemPanelUI;

struct NumberChoice {
  int maxNum = 1;
  bool startAtMax = false;
  std::string title = {};                                      // empty: the thing's name
  std::function<std::string(int count)> onModeNumChange = {};  // markup for the line below, at every change
};

class UseItemPanel : public TRELPopPanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<UseItemPanel>(); }

  // From 1 on. The thing gives picture and name, and nothing happens to it. Closing calls nobody.
  static void pickNumber(const Thing& thing, NumberChoice choice, const Callback<int>& onModeNumComplete);
  static void useItem(const Ref<ItemVo>& item);

 private:
  void created() override;
  void init() override;
  void open(const Thing& thing, NumberChoice choice);
  int count() const;
  void showCount();
  void confirm();
  void checkUse();
  void exchangeSkins();
  void exchanged(const Ref<ItemVo>& item);
  void use();
  Ref<UseItemPanelUI> ui_;
  Ref<ItemVo> cur_;  // that is to be used; null in the number chooser
  NumberChoice choice_;
  Callback<int> onModeNumComplete_;
};
