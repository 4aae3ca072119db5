/*
 * Opens the error page with a path that has forty letters in a row, checks that the text still
 * fits its field, and leaves the program by the button.
 */
#include "launcher/start_error.h"

#include "runtime/text/text_field.h"
#include "support/headless.h"

struct StartErrorTest : Headless {};

TEST_F(StartErrorTest, ThePageFitsLongPathsAndItsButtonQuits) {
  StartError::openPage("游戏无法使用这里的文件：\n/home/" + std::string(40, 'm') +
                       "/.local/share/keeper/server/world.sqlite-wal\n请把它们的所有者改回你自己。");
  auto text = std::dynamic_pointer_cast<TextField>(Tour::find("text_why"));
  ASSERT_TRUE(text);
  EXPECT_LE(text->textHeight(), 250);
  EXPECT_LE(text->textWidth(), text->width());
  Tour::tap("btn_exit");
  EXPECT_TRUE(Loop::quitting());
}
