#pragma once
// A label of the art that can shrink a text to fit its width. It takes the field's place, with a margin around it, and
// shows the field inside. Texts are always cached as pictures, which are redrawn when the text changes. With mapMode,
// the picture of every text is kept, which is useful for counters that repeat the same few values.
#include <unordered_map>

#include "framework/frames/bit_frame.h"
#include "runtime/display/bitmap_view.h"
#include "runtime/text/text_field.h"
#include "ui/controls/ui_component.h"

class VuBitTextField : public UIComponent {
 public:
  static constexpr int ADD_BOARD = 4;  // the margin in px

  explicit VuBitTextField(Ref<Node> skin = nullptr);

  Ref<TextField> text_text;
  Ref<BitmapView> bitmap;       // shows the pictures of mapMode; null until there is one
  bool scaleMode = false;       // shrinks texts that are longer than the field; applies from the next text on
  bool mapMode = false;         // keeps a picture of every text, so that repeated texts aren't drawn again
  double addBoard = ADD_BOARD;  // margin at the left and right; wider for text with a glow

  using UIComponent::skin;
  void skin(const Ref<Node>& field) override;

  std::string text() const;
  void text(const std::string& s);  // does nothing if the text is equal
  std::string htmlText() const;
  void htmlText(const std::string& html);
  void updateBitmap();  // call this after changing text_text directly

  bool placesItself() const override { return true; }

 protected:
  void created() override;

 private:
  struct Surface;
  void fit();
  void show(const BitFrame& picture);
  std::unordered_map<std::string, Ref<BitFrame>> map_;  // the pictures of mapMode, by text
  Ref<Surface> surface_;                                // the container of the text field
  double fieldWidth_ = 0, fieldScale_ = 1;              // width and horizontal scale of the text field in the art
};
