#pragma once
// The list of answers that a story offers. It is centred on this component's origin, or higher if it needs more room.
#include "ui/controls/ui_component.h"

class TextField;

struct FenOptionItemUI : UIComponent {
  FenOptionItemUI() : UIComponent("ui.FenLoreOptionItem") {}
  Ref<TextField> text_text;
  FIELDS_IN_CPP
  void onSkinComplete() override;
  void text(const std::string& answer);

 private:
  double middle_ = 0;  // vertical centre of the text
};

class FenOptionUI : public UIComponent {
 public:
  using UIComponent::UIComponent;
  // Each option has a "text" and a "tag". The list is placed between the heights `top` and `bottom`.
  void showOption(const Value::List& options, double top, double bottom, const Callback<>& onComplete);
  std::string selectTag;  // the tag of the chosen answer
  void stop();            // removes the answers without calling onComplete

 private:
  void appear();
  void shown();
  void pick(const std::string& tag, Event& tap);
  void picked();
  Ref<Container> items_;
  uint32_t askedAt_ = 0;  // time of showOption()
  Callback<> onComplete_;
};
