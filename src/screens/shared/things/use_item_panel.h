#pragma once
// Lets the player choose a number. It is also the way to use an item of the bag:
//   UseItemPanel::pickNumber(describe(potion), {.maxNum = 5, .startAtMax = true}, on<&Panel::speedUp>(this));
//   UseItemPanel::useItem(item);
#include "screens/shared/things/thing.h"
#include "ui/popups/trel_pop_panel.h"

class ItemVo;
struct UseItemPanelUI;

struct NumberChoice {
  int maxNum = 1;
  bool startAtMax = false;
  std::string title = {};                                      // empty: the name of the thing
  std::function<std::string(int count)> onModeNumChange = {};  // returns markup for the line below the number
};

class UseItemPanel : public TRELPopPanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<UseItemPanel>(); }

  // The number is from 1 to maxNum. The panel only shows the thing, and doesn't change it. If the player closes the
  // panel, the callback isn't called.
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
  Ref<ItemVo> cur_;  // the item to use; null after pickNumber()
  NumberChoice choice_;
  Callback<int> onModeNumComplete_;
};
