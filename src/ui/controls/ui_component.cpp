#include "ui/controls/ui_component.h"

#include <set>

#include "framework/frames/ff.h"
#include "framework/zorb_setting.h"
#include "runtime/core/log.h"
#include "runtime/display/art.h"
#include "runtime/display/bitmap_view.h"
#include "runtime/display/clip.h"
#include "runtime/display/stage.h"
#include "runtime/display/stand_in_art.h"
#include "runtime/text/text_field.h"

namespace {
void copyPlacement(Node& node, const Node& other) {
  node.x = other.x;
  node.y = other.y;
  node.scaleX = other.scaleX;
  node.scaleY = other.scaleY;
  node.rotation = other.rotation;
  node.skew = other.skew;
}

void resetPlacement(Node& node) {
  node.x = node.y = node.rotation = node.skew = 0;
  node.scaleX = node.scaleY = 1;
}

}  // namespace

UIComponent::UIComponent(Ref<Node> skin, bool autoViewSize, double w, double h)
    : autoViewSize(autoViewSize), givenSkin_(std::move(skin)), fixedWidth_(w), fixedHeight_(h) {}

UIComponent::UIComponent(std::string artClass, bool autoViewSize, double w, double h)
    : autoViewSize(autoViewSize), givenClass_(std::move(artClass)), fixedWidth_(w), fixedHeight_(h) {}

void UIComponent::created() {
  VuSprite::created();
  setScale(ZorbSetting::UIScale);
  addEventListener(Event::ADDED_TO_STAGE, on<&UIComponent::entered>(this));
  addEventListener(Event::REMOVED_FROM_STAGE, on<&UIComponent::onRemoveFromStage>(this));
  addEventListener(Event::RENDER, on<&UIComponent::rendering>(this));
  if (!givenClass_.empty()) givenSkin_ = drawn(givenClass_);
  if (givenSkin_) skin(std::exchange(givenSkin_, nullptr));
}

// ---- binding ---------------------------------------------------------------------------------------------------

Ref<Node> UIComponent::drawn(const std::string& artClass) {
  if (auto own = FF::hackMCApplication.find(artClass); own != FF::hackMCApplication.end()) return own->second();
  if (auto art = std::dynamic_pointer_cast<Node>(Art::create(artClass))) return art;
  return StandInArt::forClass(artClass, fieldsOf(*this));
}

Ref<Container> UIComponent::skinAsContainer() const { return std::dynamic_pointer_cast<Container>(skin_); }

void UIComponent::skin(const Ref<Node>& clip) {
  if (auto old = std::exchange(skin_, clip); old && old->parent() == this) removeChild(old);
  if (!skin_) {
    logLine("皮肤设置不能为空!", className(*this));
    return;
  }
  FieldMap map;
  fields(map);
  hackUiMap(map);
  if (auto art = skinAsContainer()) {
    if (auto standIn = dynamic_cast<StandInArt*>(art.get())) standIn->provide(map);
    for (auto& field : map.all)
      if (field.type->put) bind(*art, field);
    if (!givenClass_.empty()) logMissingChildren(*art, map);
  }
  fillMissingFields(map);
  takePlaceOf(skin_);
  onSkinComplete();
  sendRender();
}

// Logs each skin only once. A name that exists only in the drawing or only in the class is usually misspelt.
void UIComponent::logMissingChildren(const Container& art, const FieldMap& map) const {
  static std::set<std::string> logged;
  if (!logged.insert(givenClass_).second) return;
  for (auto& field : map.all)
    if (field.type->put && !field.type->get(field.at) && !field.rare)
      logLine(givenClass_, "has no child", field.name, "for", className(*this));
  for (auto& child : art.children())  // skips numbered children, which bindNumbered() binds
    if (child->name.starts_with("btn_") && !std::isdigit(child->name.back()) && !map.find(child->name))
      logLine(className(*this), "lists no field", child->name, "of", givenClass_);
}

// Art by other authors may lack a child. The child's field then gets an invisible object, so that code can still use
// the field.
void UIComponent::fillMissingFields(const FieldMap& map) {
  for (auto& field : map.all) {
    if (!field.type->put || field.rare || field.type->get(field.at)) continue;
    if (!hiddenChildren_) hiddenChildren_ = make<Container>();
    std::string child(field.name);
    if (field.type->ours) {
      hiddenChildren_->addChild(StandInArt::box(child, {0, 0, 100, 100}))->alpha = 0;
      bind(*hiddenChildren_, field);
      continue;
    }
    for (Ref<Node> plain : {Ref<Node>(make<Clip>()), Ref<Node>(make<TextField>()), Ref<Node>(make<BitmapView>())}) {
      if (!field.type->put(field.at, plain)) continue;
      hiddenChildren_->addChild(plain)->name = child;
      break;
    }
  }
}

void UIComponent::takePlaceOf(const Ref<Node>& clip) {
  // Keeps this component and the clip alive, because their old parents may have the only references to them.
  auto self = refTo<Node>(this);
  auto held = clip;
  // Takes over the child's name, so that code that looks for the child finds this component.
  if (!held->name.empty()) name = std::exchange(held->name, {});
  if (auto parent = held->parent(); parent && parent != this) parent->addChildAt(self, parent->childIndex(held.get()));
  addChild(held);
}

void UIComponent::bind(Container& art, const Field& field) {
  auto child = art.childByName(field.name);
  auto held = std::dynamic_pointer_cast<Node>(field.type->get(field.at));
  if (!child || child == held) return;
  if (!held && field.type->ours) {
    auto fresh = field.make();
    if (!fresh || !field.type->put(field.at, fresh))
      throw std::logic_error(className(*this) + "::" + std::string(field.name) + " can't be made");
    held = std::dynamic_pointer_cast<Node>(fresh);
  }
  if (auto component = std::dynamic_pointer_cast<UIComponent>(held)) {
    bindTo(*component, child);
    return;
  }
  if (!held && field.type->put(field.at, child)) {
    if (auto label = std::dynamic_pointer_cast<TextField>(child); label && !label->input && !label->selectable)
      label->takesTaps = label->wheelScrolls = false;  // labels must not swallow taps
  } else if (held) {
    held->name = child->name;
    art.addChildAt(held, art.childIndex(child.get()));
    copyPlacement(*held, *child);
  } else {
    logLine(className(*this) + "::" + std::string(field.name),
            "has another type than the child in the art:", className(*child));
  }
}

void UIComponent::bindTo(UIComponent& component, const Ref<Node>& child) {
  component.skin(child);
  if (component.placesItself()) return;
  copyPlacement(component, *child);
  resetPlacement(*child);
}

Ref<Node> UIComponent::childOfSkin(std::string_view childName) const {
  auto art = skinAsContainer();
  return art ? art->childByName(childName) : nullptr;
}

Ref<Node> UIComponent::standInFor(const std::string& childName) {
  logLine(name.empty() ? Art::nameOf(*skin_) : name, "has no child", childName, "for", className(*this));
  return addChild(StandInArt::box(childName, skin_->bounds(this)));
}

// ---- stage, data, children -------------------------------------------------------------------------------------

void UIComponent::entered() {
  sendRender();
  onAddToStage();
}

void UIComponent::sendRender() {
  changed_ = true;
  if (stage()) stage()->requestRender();
}

void UIComponent::rendering() {
  if (std::exchange(changed_, false)) onRender();
}

void UIComponent::data(const Value& value) {
  data_ = value;
  reset();
  onDataUpdate();
}

Ref<Node> UIComponent::addChildAt(const Ref<Node>& child, int index) {
  changed_ = true;
  return VuSprite::addChildAt(child, index);
}

Ref<Node> UIComponent::removeChild(const Ref<Node>& child) {
  if (child && child->parent() == this) changed_ = true;
  return VuSprite::removeChild(child);
}

double UIComponent::width() const { return autoViewSize ? VuSprite::width() : fixedWidth_; }
double UIComponent::height() const { return autoViewSize ? VuSprite::height() : fixedHeight_; }

void UIComponent::width(double w) {
  if (autoViewSize)
    VuSprite::width(w);
  else
    fixedWidth_ = w;
}

void UIComponent::height(double h) {
  if (autoViewSize)
    VuSprite::height(h);
  else
    fixedHeight_ = h;
}
