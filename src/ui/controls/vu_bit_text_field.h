#pragma once
// A label of the art that can squeeze a text into its width. It stands where the field stood, with a margin around it;
// the field inside is what shows. Texts are cached pictures anyway, redrawn when they change; counters that run through
// the same few values again and again can keep a picture of each.
#include <unordered_map>

#include "framework/frames/bit_frame.h"
#include "runtime/display/bitmap_view.h"
#include "runtime/text/text_field.h"
#include "ui/controls/ui_component.h"

class VuBitTextField : public UIComponent {
 public:
  static constexpr int ADD_BOARD = 4;  // the margin

  explicit VuBitTextField(Ref<Node> skin = nullptr);

  Ref<TextField> text_text;
  Ref<BitmapView> bitmap;       // shows the pictures that mapMode keeps; none before
  bool scaleMode = false;       // squeeze what is longer than the field; applies from the next text on
  bool mapMode = false;         // keep a picture of every text: one seen before costs no drawing
  double addBoard = ADD_BOARD;  // left and right of the field: wider for one that glows

  using UIComponent::skin;
  void skin(const Ref<Node>& field) override;

  std::string text() const;
  void text(const std::string& s);  // an equal text changes nothing
  std::string htmlText() const;
  void htmlText(const std::string& html);
  void updateBitmap();  // after changes to text_text itself

  bool placesItself() const override { return true; }

 protected:
  void created() override;

 private:
  struct Surface;
  void fit();
  void show(const BitFrame& picture);
  std::unordered_map<std::string, Ref<BitFrame>> map_;  // by text
  Ref<Surface> surface_;                                // holds the field
  double fieldWidth_ = 0, fieldScale_ = 1;              // as the art has them
};
