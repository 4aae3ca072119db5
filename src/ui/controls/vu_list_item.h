#pragma once
// The cell of a list. It fills its skin in onData(), clears it in reset(), and asks its list to be selected; the list
// alone decides on the mark.
//
//   struct MailItem : VuSliderListItem { … void onData(const Value& mail) override; … };
//   list_mail->setList<MailItem>(12, false, 90);
#include "ui/controls/ui_component.h"

class VuButton;

class VuListItem : public UIComponent {
 public:
  using UIComponent::UIComponent;
  Ref<VuButton> btn_select;  // shows the mark
  FIELDS_IN_CPP

  virtual void onData(const Value&) {}
  using UIComponent::data;
  void data(const Value& value) override;
  virtual bool selected() const { return selected_; }
  virtual void selected(bool on);
  virtual void update();  // shows the same data anew

  void sendSelect();
  void sendReleaseSelect();
  void sendAutoSelectEvent();  // the one or the other
  void addHoverStatus();       // hoverIn with the data's "src" while the pointer rests here, then hoverOut

 protected:
  void created() override;
  void show(const Value& value);  // without reset()

 private:
  void hoverIn();
  void hoverOut();
  bool selected_ = false;
};

// The cell of VuSliderList, which takes it from a pool and resets it there.
class VuSliderListItem : public VuListItem {
 public:
  using VuListItem::VuListItem;
  int itemCount = 0;  // its place in the data, from 1
  int page = -1;      // of the list; −1: not placed

  using VuListItem::data;
  void data(const Value& value) override;
  void update() override;
  void reset() override;
};
