#pragma once
// The base class of everything that is built from art: controls, list cells, and the skins of screens. A skin class
// lists a field for each child that it needs, with the same name as the child. When the component gets an art clip, it
// fills these fields, takes the clip's place, and calls onSkinComplete():
//
//   struct MailPanelUI : UIComponent {
//     using UIComponent::UIComponent;
//     Ref<VuLightButton> btn_close;   // a control is created and takes over its child
//     Ref<TextField> text_title;      // other art is used directly
//     FIELDS(UIComponent, btn_close, text_title)
//   };
//   ui = make<MailPanelUI>("ui.MsgPanelUI");
//
// If the art lacks a child, its field gets an object that is in no display tree, so that code can still use it, and the
// log reports the missing name. A field that is listed as rare(img_badge) stays null instead, so check it before use.
// See docs/new-popup.md.
#include "framework/display/vu_sprite.h"
#include "runtime/core/fields.h"

class UIComponent : public VuSprite, public IFields, public IReset {
 public:
  // created() binds the skin, and runs before the created() of a derived class. So members that onSkinComplete() uses
  // must be set by member initialisers.
  explicit UIComponent(Ref<Node> skin = nullptr, bool autoViewSize = true, double w = 50, double h = 50);
  // Creates the skin from an art class. If the loaded packages don't contain the class, the skin is a labelled box.
  explicit UIComponent(std::string artClass, bool autoViewSize = true, double w = 50, double h = 50);

  Ref<Node> skin() const { return skin_; }
  virtual void skin(const Ref<Node>& clip);
  Ref<Container> skinAsContainer() const;  // null if the skin can't have children

  // The data that a screen or a list gives this component to show. Setting it calls reset() and onDataUpdate(), even if
  // the value is equal.
  const Value& data() const { return data_; }
  virtual void data(const Value& value);

  void sendRender();  // schedules one call of onRender() before the next drawing

  Ref<Node> addChildAt(const Ref<Node>& child, int index) override;
  Ref<Node> removeChild(const Ref<Node>& child) override;

  // If false, width and height are fixed numbers, whatever the art's size, and setting them doesn't scale anything.
  bool autoViewSize;
  double width() const override;
  void width(double w) override;
  double height() const override;
  void height(double h) override;

  // Called right before binding. map.makeAs<VuLightButton>("btn_select") sets the class of the object that is created
  // for a field. map.drop("switch_sort") skips a field of a base class that this component's art doesn't have.
  virtual void hackUiMap(FieldMap&) {}
  virtual void onSkinComplete() {}
  virtual void onDataUpdate() {}
  virtual void onAddToStage() {}
  virtual void onRemoveFromStage() {}
  virtual void onRender() {}  // called once for all sendRender() calls, and only while on the stage
  void reset() override {}

  // True for controls that override skin() and set their own position. The outer binding then doesn't copy the child's
  // position to them.
  virtual bool placesItself() const { return false; }

 protected:
  void created() override;
  // Takes the clip's place in its parent. The clip becomes the topmost child of this component.
  void takePlaceOf(const Ref<Node>& clip);
  // Creates components for numbered children of the art: btn_1, btn_2, … up to the first missing number.
  template <class T>
  std::vector<Ref<T>> bindNumbered(const std::string& name, const std::function<Ref<T>()>& maker = make<T>) {
    std::vector<Ref<T>> all;
    while (auto child = childOfSkin(name + std::to_string(all.size() + 1))) {
      all.push_back(maker());
      bindTo(*all.back(), child);
    }
    return all;
  }
  Ref<Node> childOfSkin(std::string_view childName) const;
  // For a child that this class requires but the drawing lacks: logs both names and returns a labelled box.
  Ref<Node> standInFor(const std::string& childName);

  Ref<Node> skin_;
  Value data_;

 private:
  Ref<Node> drawn(const std::string& artClass);
  void bind(Container& art, const Field& field);
  void logMissingChildren(const Container& art, const FieldMap& map) const;
  void fillMissingFields(const FieldMap& map);
  static void bindTo(UIComponent& component, const Ref<Node>& child);
  void entered();
  void rendering();

  Ref<Container> hiddenChildren_;  // contains the objects of fields for which the art has no child
  Ref<Node> givenSkin_;            // the constructor's argument, which created() uses
  std::string givenClass_;
  double fixedWidth_, fixedHeight_;
  bool changed_ = false;
};
