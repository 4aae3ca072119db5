/*
 * Checks how a text component sizes itself to its text and how it loads a text from a file. The
 * field's width of 164 is the limit for a line, and the loop has to run before the text of a file
 * is there.
 */
#include "ui/controls/vu_text_field.h"

#include "runtime/system/file.h"
#include "support/headless.h"

namespace {
class Label : public Headless {
 protected:
  Label() {
    auto field = make<TextField>();
    field->baseFormat({.size = 20});
    field->width(164);
    field->height(30);
    field->fits(true);  // as fields from drawings do
    field->name = "text_text";
    art->addChild(field);
  }
  Ref<Container> art = make<Container>();
};
}  // namespace

TEST_F(Label, GrowsWithItsTextUpToItsMaximumWidth) {
  auto label = make<VuTextField>(art);
  label->data("火苗<br/>火苗<br/>火苗");
  // Three short lines are no wider than one, so the width must match the single line below.
  EXPECT_EQ(label->width(), 46);
  label->data("火苗");
  EXPECT_EQ(label->text(), "火苗");
  EXPECT_EQ(label->text_text->format().align, "center");
  EXPECT_EQ(label->width(), 46);
  double oneLine = label->height();
  label->text("一二三四五六七八九");
  // Nine letters of size 20 need 180 pixels, more than 164, so the text wraps into a second line.
  EXPECT_EQ(label->width(), 164);
  EXPECT_GT(label->height(), 1.5 * oneLine);
  label->data("");
  EXPECT_EQ(label->height(), 1);
}

TEST_F(Label, ReadsItsTextFromAFile) {
  auto label = make<VuTextField>(art, false, false);
  File::resolve("storage:/notice.txt").write("<b>公告</b>");
  label->readUrl("storage:/notice.txt", true);
  Loop::stepFor(100);
  EXPECT_EQ(label->text(), "公告");
  EXPECT_EQ(label->width(), 164);
  label->readUrl("storage:/none.txt");
  Loop::stepFor(100);
  EXPECT_EQ(label->text(), "no data");
}
