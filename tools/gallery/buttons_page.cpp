// Every kind of button. Two switches show what they look like disabled and selected.
#include "gallery/gallery.h"
#include "runtime/text/text_field.h"
#include "ui/controls/ui_event.h"
#include "ui/texts/lang.h"

namespace {
// Two buttons serve as switches: each flips its own selected state and then copies it to all the
// sample buttons. The samples only report their clicks.
class ButtonsUI : public UIComponent {
 public:
  ButtonsUI() : UIComponent("gallery.ButtonsUI") {}
  Ref<VuLightButton> btn_enabled, btn_selected;
  Ref<VuLightSwitch> switch_tab;
  Ref<TextField> text_tab, text_said;
  FIELDS(UIComponent, btn_enabled, btn_selected, switch_tab, text_tab, text_said)

  void onSkinComplete() override {
    for (auto group : {"btn_big", "btn_small", "btn_round"})
      for (auto& button : bindNumbered<VuLightButton>(group)) {
        button->onClick(on<&ButtonsUI::say>(this));
        // Collects the three groups in one list, so that enable() and select() reach them all.
        buttons_.push_back(button);
      }
    // Matches the samples, which start enabled. Otherwise the first click would select this button
    // and change nothing.
    btn_enabled->selected(true);
    btn_enabled->onClick(on<&ButtonsUI::enable>(this));
    btn_selected->onClick(on<&ButtonsUI::select>(this));
    switch_tab->setValues(lang("攻击、防御、生命和敏捷"), lang("喷火、甩尾、打呼噜"), lang("最爱晒太阳，怕水"));
    // Listens before the first selection, so that this one can fill text_tab too.
    switch_tab->addEventListener(UIEvent::CHANGE, on<&ButtonsUI::turn>(this));
    switch_tab->selectFlag(1);
  }

 private:
  void say(Event& click) {
    text_said->text(lang("按了 {0} 下，这次是 {1}", ++clicks_, click.targetAs<VuButton>()->name));
  }
  void enable() {
    // This button isn't among the samples, so it stays clickable and can enable them again.
    btn_enabled->switchSelectStatus();
    for (auto& button : buttons_) button->enabled(btn_enabled->selected());
  }
  void select() {
    btn_selected->switchSelectStatus();
    for (auto& button : buttons_) button->selected(btn_selected->selected());
  }
  void turn() { text_tab->text(switch_tab->value().text()); }
  std::vector<Ref<VuButton>> buttons_;
  int clicks_ = 0;
};
}  // namespace

Ref<UIComponent> makeButtonsPage() { return make<ButtonsUI>(); }
