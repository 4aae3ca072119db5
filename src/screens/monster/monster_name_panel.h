#pragma once
// The keeper gives a monster a name of its own; an empty one gives it back that of its species. Made anew each time.
#include "ui/controls/vu_light_button.h"
#include "ui/popups/trel_pop_panel.h"

class MonsterVo;

struct MonsterNamePanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuLightButton> btn_close, btn_yes;
  Ref<TextField> text_name;
  FIELDS_IN_CPP
};

class MonsterNamePanel : public TRELPopPanel {
 public:
  MonsterNamePanel(Ref<MonsterVo> mon, Callback<> renamed) : mon_(std::move(mon)), renamed_(std::move(renamed)) {}

 private:
  void created() override;
  void confirm();
  void changed(const std::string& name);
  Ref<MonsterNamePanelUI> ui_;
  Ref<MonsterVo> mon_;
  Callback<> renamed_;
};
