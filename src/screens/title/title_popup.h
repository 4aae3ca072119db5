#pragma once
// What the popups on the way into the game share: each is made for one showing, and leaves the title in sight.
#include "ui/popups/trel_pop_panel.h"

class TextField;

class TitlePopup : public TRELPopPanel {
 protected:
  void created() override;
  void wearAtBottom(const Ref<UIComponent>& skin);
  // A form lies that far below the middle, and makes room for the keyboard once a field is tapped.
  void wearForm(const Ref<UIComponent>& skin, double below, std::initializer_list<Ref<TextField>> fields);
  // For init(): when the player changes the account inside the SDK, it is back to the title.
  void leaveOnUserChange();
  virtual void changeAccount();
  void backToTitle();

 private:
  void makeRoom(UIComponent* skin, double y);
};
