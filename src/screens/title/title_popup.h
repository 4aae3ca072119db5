#pragma once
// What the popups on the way into the game share: each is made for one showing, and leaves the title in sight.
#include "ui/popups/trel_pop_panel.h"

class KeyEvent;
class TextField;

class TitlePopup : public TRELPopPanel {
 protected:
  void created() override;
  void wearAtBottom(const Ref<UIComponent>& skin);
  // A form lies that far below the middle, and makes room for the keyboard once a field is tapped. Tab goes to its next
  // field, and Enter to the first that is empty, or does what its button does.
  void wearForm(const Ref<UIComponent>& skin, double below, const std::vector<Ref<TextField>>& fields,
                const Callback<>& done);
  // For init(): when the player changes the account inside the SDK, it is back to the title.
  void leaveOnUserChange();
  virtual void changeAccount();
  void backToTitle();

 private:
  void makeRoom(UIComponent* skin, double y);
  void entered(const std::vector<Weak<TextField>>& fields, const Callback<>& done);
  void fieldKey(TextField* field, TextField* next, KeyEvent& key);
};
