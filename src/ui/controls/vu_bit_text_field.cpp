#include "ui/controls/vu_bit_text_field.h"

#include "framework/frames/frame_catcher.h"
#include "runtime/core/log.h"

// The container of the text field. It always has the size of the field with its margins, whatever the text.
struct VuBitTextField::Surface : Container {
  Rect area;
  Rect boundsBy(const Matrix& to, bool) const override { return to * area; }
};

VuBitTextField::VuBitTextField(Ref<Node> skin) : UIComponent(std::move(skin)) {}

void VuBitTextField::created() {
  tappable(false);
  surface_ = make<Surface>();
  UIComponent::created();
}

void VuBitTextField::skin(const Ref<Node>& field) {
  text_text = std::dynamic_pointer_cast<TextField>(field);
  if (!text_text) {
    logLine("【VuBitTextField】", name, "isn't a text field in the art");
    return;
  }
  if (!text_text->filters().empty())
    if (auto glow = std::get_if<Glow>(&text_text->filters()[0])) addBoard = std::max(addBoard, glow->blurX);
  fieldWidth_ = text_text->width();
  fieldScale_ = text_text->scaleX;
  surface_->area = {0, 0, std::trunc(fieldWidth_ + 2 * addBoard), std::trunc(text_text->height() + 2 * ADD_BOARD)};
  x = text_text->x - addBoard;
  y = text_text->y - addBoard;
  if (!text_text->name.empty()) name = std::exchange(text_text->name, {});
  if (auto parent = text_text->parent()) parent->addChildAt(refTo<Node>(this), parent->childIndex(text_text.get()));
  text_text->x = text_text->y = 0;
  surface_->addChild(text_text);
  addChild(surface_);
  updateBitmap();
  onSkinComplete();
  sendRender();
}

std::string VuBitTextField::text() const { return text_text ? text_text->text() : ""; }

void VuBitTextField::text(const std::string& s) {
  if (!text_text || s == text_text->text()) return;
  text_text->text(s);
  auto known = map_.find(s);
  if (mapMode && known != map_.end())
    show(*known->second);
  else
    updateBitmap();
}

std::string VuBitTextField::htmlText() const { return text_text ? text_text->htmlText() : ""; }

void VuBitTextField::htmlText(const std::string& html) {
  if (!text_text) return;
  text_text->htmlText(html);
  updateBitmap();
}

void VuBitTextField::updateBitmap() {
  if (!text_text) return;
  fit();
  surface_->visible = true;
  if (bitmap) bitmap->visible = false;
  if (mapMode) show(*(map_[text()] = FrameCatcher::catchFrame(surface_)));
}

void VuBitTextField::show(const BitFrame& picture) {
  if (!bitmap) addChild(bitmap = make<BitmapView>(nullptr, "auto", true));
  surface_->visible = false;
  bitmap->visible = true;
  bitmap->bitmap = picture.bitmapData;
  bitmap->x = picture.place.x;
  bitmap->y = picture.place.y;
}

void VuBitTextField::fit() {
  auto& field = *text_text;
  field.x = field.y = addBoard;
  field.scaleX = fieldScale_;
  if (scaleMode) {
    constexpr double ENDLESS = 900;
    field.width(ENDLESS);
    double oneLine = field.textWidth() * std::abs(fieldScale_) + 2 * TextField::GUTTER;
    // Shrinks the text until it is only slightly wider than the field. The text then begins at the left edge.
    if (oneLine > fieldWidth_) {
      field.width(oneLine);
      field.scaleX *= (surface_->area.width - 2 * addBoard + ADD_BOARD) / oneLine;
      field.x = 0;
      return;
    }
  }
  field.width(fieldWidth_);
}
