#pragma once
// The cell of a list. onData() fills its skin, and reset() clears it. The cell sends a request to be selected; only the
// list changes the selection.
//
//   struct MailItem : VuSliderListItem { … void onData(const Value& mail) override; … };
//   list_mail->setList<MailItem>(12, false, 90);
#include "ui/controls/ui_component.h"

class VuButton;

class VuListItem : public UIComponent {
 public:
  using UIComponent::UIComponent;
  Ref<VuButton> btn_select;  // shows whether the cell is selected
  FIELDS_IN_CPP

  virtual void onData(const Value&) {}
  using UIComponent::data;
  void data(const Value& value) override;
  virtual bool selected() const { return selected_; }
  virtual void selected(bool on);
  virtual void update();  // shows the same data again

  void sendSelect();
  void sendReleaseSelect();
  void sendAutoSelectEvent();  // requests to be selected, or deselected if it is selected
  // Sends hoverIn with the data's "src" when the pointer enters, and hoverOut when it leaves.
  void addHoverStatus();

 protected:
  void created() override;
  void show(const Value& value);  // sets the data without calling reset()

 private:
  void hoverIn();
  void hoverOut();
  bool selected_ = false;
};

// The cell of a VuSliderList, which takes cells from a pool and resets them when they return there.
class VuSliderListItem : public VuListItem {
 public:
  using VuListItem::VuListItem;
  int itemCount = 0;  // position in the data, from 1
  int page = -1;      // page of the list; −1: not placed

  using VuListItem::data;
  void data(const Value& value) override;
  void update() override;
  void reset() override;
};
