#pragma once
// The base of the popups between title and game. Each instance is shown once, and leaves the title's picture visible.
#include "ui/popups/trel_pop_panel.h"

class KeyEvent;
class TextField;

class TitlePopup : public TRELPopPanel {
 protected:
  void created() override;
  void wearAtBottom(const Ref<UIComponent>& skin);
  // Shows a form `below` px under the middle of the screen. It moves up to make room for the keyboard when a field is
  // tapped. Tab moves to the next field. Enter moves to the first empty field or, if there is none, calls `done`, as
  // the form's button does.
  void wearForm(const Ref<UIComponent>& skin, double below, const std::vector<Ref<TextField>>& fields,
                const Callback<>& done);
  // Call this in init(). Returns to the title if the player changes the account in the SDK.
  void leaveOnUserChange();
  virtual void changeAccount();
  void backToTitle();

 private:
  void makeRoom(UIComponent* skin, double y);
  void entered(const std::vector<Weak<TextField>>& fields, const Callback<>& done);
  void fieldKey(TextField* field, TextField* next, KeyEvent& key);
};
