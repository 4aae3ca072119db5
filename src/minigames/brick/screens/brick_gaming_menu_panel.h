#pragma once
// The pause menu of a match: continue, sound on or off, restart, give up. Restart and give up need a confirmation and
// are then broadcast as a BrickEvent.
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
  void confirmed(const Channel<>& wish);
};
