#pragma once
// The base of everything that is built from art: controls, list cells, the skins of screens. A skin class lists a field
// for each child that it needs, named like the child; giving it an art clip fills them, puts the component where the
// clip stood, and calls onSkinComplete():
//
//   struct MailPanelUI : UIComponent {
//     using UIComponent::UIComponent;
//     Ref<VuLightButton> btn_close;   // a control is made and takes its child over
//     Ref<TextField> text_title;      // plain art is taken as it is
//     FIELDS(UIComponent, btn_close, text_title)
//   };
//   ui = make<MailPanelUI>("ui.MsgPanelUI");
//
// A field without a child gets an object that is in no tree, so that code may use it all the same; the log names it.
// One that is listed as rare(img_badge) stays empty and has to be asked for. See docs/new-popup.md.
#include "framework/display/vu_sprite.h"
#include "runtime/core/fields.h"

class UIComponent : public VuSprite, public IFields, public IReset {
 public:
  // Binds in created(), so before that of a derived class: what onSkinComplete() needs is a member initialiser.
  explicit UIComponent(Ref<Node> skin = nullptr, bool autoViewSize = true, double w = 50, double h = 50);
  // From an art class of the loaded packages; a labelled box while nobody has drawn it.
  explicit UIComponent(std::string artClass, bool autoViewSize = true, double w = 50, double h = 50);

  Ref<Node> skin() const { return skin_; }
  virtual void skin(const Ref<Node>& clip);
  Ref<Container> skinAsContainer() const;  // none when the skin can't have children

  // What a screen or a list gives this component to show. Setting calls reset() and onDataUpdate(), also for an equal
  // value.
  const Value& data() const { return data_; }
  virtual void data(const Value& value);

  void sendRender();  // has onRender() called once before the next drawing

  Ref<Node> addChildAt(const Ref<Node>& child, int index) override;
  Ref<Node> removeChild(const Ref<Node>& child) override;

  // Off: width and height are fixed numbers, whatever the art's size, and setting them scales nothing.
  bool autoViewSize;
  double width() const override;
  void width(double w) override;
  double height() const override;
  void height(double h) override;

  // Right before binding: map.makeAs<VuLightButton>("btn_select") has another class made for a field.
  virtual void hackUiMap(FieldMap&) {}
  virtual void onSkinComplete() {}
  virtual void onDataUpdate() {}
  virtual void onAddToStage() {}
  virtual void onRemoveFromStage() {}
  virtual void onRender() {}  // on the stage, once after any number of changes
  void reset() override {}

  // A control that overrides skin() and finds its own place: the outer binding doesn't hand it the child's.
  virtual bool placesItself() const { return false; }

 protected:
  void created() override;
  // Stands where the clip stands, with the clip inside as the topmost child.
  void takePlaceOf(const Ref<Node>& clip);
  // Components for the children that the art numbers: btn_1, btn_2, … up to the first gap.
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
  // For a child that this class can't do without and its drawing lacks: a log line with both names, and a labelled box.
  Ref<Node> standInFor(const std::string& childName);

  Ref<Node> skin_;
  Value data_;

 private:
  Ref<Node> drawn(const std::string& artClass);
  void bind(Container& art, const Field& field);
  void tellGaps(const Container& art, const FieldMap& map) const;
  void fillGaps(const FieldMap& map);
  static void bindTo(UIComponent& component, const Ref<Node>& child);
  void entered();
  void rendering();

  Ref<Container> unseen_;  // holds what fields without a child have
  Ref<Node> givenSkin_;    // until created()
  std::string givenClass_;
  double fixedWidth_, fixedHeight_;
  bool changed_ = false;
};
