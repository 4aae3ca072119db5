/*
 * Loads the rules picture by game type, for example ui.Game3TipPanelUI for type 3; its button
 * closes the panel and then calls onComplete once.
 */
#include "minigames/frame/mini_game_tip_panel.h"

#include "ui/controls/vu_light_button.h"

struct MiniGameTipUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuLightButton> btn_yes;
  FIELDS(UIComponent, btn_yes)
};

void MiniGameTipPanel::created() {
  TRELPopPanel::created();
  buffMode = false;
  auto ui = make<MiniGameTipUI>("ui.Game" + std::to_string(type_) + "TipPanelUI");
  addChild(ui);
  ui->btn_yes->onClick(on<&MiniGameTipPanel::yesHandler>(this));
}

void MiniGameTipPanel::yesHandler() {
  showOut();
  std::exchange(onComplete, {})();
}
