/*
 * Runs the form for a name: the button and the text field both lead to confirm(), which checks the
 * text with allows() and hands it to take() of the subclass. After a refusal take() isn't called.
 */
#include "screens/shared/keepers/name_panel.h"

#include "game/model/game_tools.h"
#include "runtime/text/text_field.h"
#include "screens/shared/when_entered.h"
#include "ui/controls/vu_light_button.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

struct MonsterNamePanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuLightButton> btn_close, btn_yes;
  Ref<TextField> text_name;
  FIELDS(UIComponent, btn_close, btn_yes, text_name)
};

void NamePanel::created() {
  constexpr double ABOVE_KEYBOARD = 200;
  TRELPopPanel::created();
  buffMode = false;
  addSkin(ui_ = make<MonsterNamePanelUI>("ui.MonsterNamePanelUI"));
  // Moves the form up, so that the keyboard on the screen doesn't cover it.
  ui_->y -= ABOVE_KEYBOARD;
  ui_->text_name->maxLength = LONGEST_NAME;
  ui_->btn_yes->onClick(on<&NamePanel::confirm>(this));
  whenEntered(*ui_->text_name, on<&NamePanel::confirm>(this));
}

bool NamePanel::allows(const std::string& name) {
  // Characters are checked before words, and one finding is shown at a time.
  if (auto found = GameTools::checkChar(name))
    Alert::showMsg(lang("包含非法字符【{0}】", Paster::escape(*found)));
  else if (auto word = GameTools::checkWord(name))
    Alert::showMsg(lang("包含非法词【{0}】", Paster::escape(*word)));
  else
    return true;
  return false;
}

void NamePanel::confirm() {
  if (auto name = ui_->text_name->text(); allows(name)) take(name);
}
