/*
 * Checks a control that takes the place of a text field in its container and shows the text as a
 * bitmap. BitLabel puts a field between two other containers and then makes the control from it.
 * Its seen() draws the whole art, so the tests can compare the visible letters as well as the size
 * of the control.
 */
#include "ui/controls/vu_bit_text_field.h"

#include <gtest/gtest.h>

namespace {
struct BitLabel {
  Ref<Container> art = make<Container>();
  Ref<TextField> field = make<TextField>();
  Ref<VuBitTextField> control;

  explicit BitLabel(double glow = 0) {
    field->baseFormat({.size = 20});
    field->text("火");
    field->name = "text_name";
    field->x = 50;
    field->y = 30;
    field->width(100);
    field->height(40);
    if (glow > 0) field->filters({Glow{.blurX = glow}});
    art->addChild(make<Container>());
    art->addChild(field);
    art->addChild(make<Container>());
    control = make<VuBitTextField>(field);
  }
  // Returns the left and right edge of the visible letters, in the coordinates of the art.
  std::pair<int, int> seen() {
    auto picture = make<Bitmap>(300, 100, true, 0);
    picture->draw(art);
    Rect r = picture->visibleRect();
    return {int(r.x), int(r.right())};
  }
};
}  // namespace

TEST(VuBitTextField, ReplacesTheTextFieldAtTheSamePosition) {
  BitLabel plain;
  auto before = plain.seen();
  EXPECT_EQ(plain.art->childIndex(plain.control.get()), 1);
  EXPECT_EQ(plain.control->name, "text_name");
  EXPECT_EQ(plain.art->childByName("text_name"), plain.control);
  // The control is 4 pixels larger than the field on every side: 50 - 4 = 46, and 100 + 2 * 4 =
  // 108.
  EXPECT_EQ((Point{plain.control->x, plain.control->y}), (Point{46, 26}));
  EXPECT_EQ((Point{plain.control->width(), plain.control->height()}), (Point{108, 48}));
  EXPECT_GE(before.first, 52);
  EXPECT_LE(before.second, 72);

  BitLabel glowing(6);
  // A glow of 6 needs more room than this margin: 50 - 6 = 44, and the width grows to 100 + 2 * 6
  // = 112.
  EXPECT_EQ((Point{glowing.control->x, glowing.control->y}), (Point{44, 24}));
  EXPECT_EQ((Point{glowing.control->width(), glowing.control->height()}), (Point{112, 48}));
}

TEST(VuBitTextField, CachesPicturesOfItsTextsOnRequest) {
  BitLabel label;
  label.control->text("火火");
  auto live = label.seen();
  label.control->mapMode = true;
  label.control->text("3");
  auto three = label.control->bitmap->bitmap;
  label.control->text("火火");
  EXPECT_EQ(label.seen(), live);
  EXPECT_EQ(label.control->width(), 108);
  label.control->text("3");
  // Compares the bitmap object itself: showing a text again must reuse its picture, not draw an
  // equal one.
  EXPECT_EQ(label.control->bitmap->bitmap, three);
  label.control->mapMode = false;
  label.control->text("火火");
  EXPECT_EQ(label.seen(), live);
}

TEST(VuBitTextField, NarrowsLongTextsToFitTheField) {
  BitLabel label;
  label.control->scaleMode = true;
  label.control->text("火火火火");
  auto whole = label.seen();
  label.control->text("火火火火火火火火火火");  // twice as wide as the field
  auto squeezed = label.seen();
  EXPECT_NEAR(squeezed.first, 46, 3);
  EXPECT_NEAR(squeezed.second, 150, 3);
  // A shorter text must get its full letter width back, so the squeeze can't stay on the bitmap.
  label.control->text("火火火火");
  EXPECT_EQ(label.seen(), whole);
  EXPECT_EQ(label.control->width(), 108);
}
