#pragma once
// The pause in a match: go on, the sound switch, once more, or give up. The last two are confirmed, then broadcast.
#include "ui/controls/vu_button.h"
#include "ui/popups/trel_pop_panel.h"

struct BrickGamingMenuUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuButton> btn_return, btn_sound, btn_replay, btn_back;
  FIELDS_IN_CPP
};

class BrickGamingMenuPanel : public TRELPopPanel {
 public:
  static auto getInstance() { return Singleton::getInstanceOrCreate<BrickGamingMenuPanel>(); }
  Ref<BrickGamingMenuUI> ui = make<BrickGamingMenuUI>("ui.BrickGamingMenuUI");

  void init() override;

 protected:
  void created() override;

 private:
  void switchSound();
  void ask(const std::string& question, const Channel<>& wish);
  void tell(const Channel<>& wish);
};
