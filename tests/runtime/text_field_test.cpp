#include "runtime/text/text_field.h"

#include "support/headless.h"

namespace {
std::string lines(const TextField& field) {
  std::string all;
  for (int i = 0; i < field.numLines(); ++i) all += (i ? "|" : "") + field.lineText(i);
  return all;
}

Ref<TextField> field(const std::string& text, double width = 200, double height = 100) {
  auto field = make<TextField>();
  field->baseFormat({.size = 20});
  field->width(width);
  field->height(height);
  field->text(text);
  return field;
}

class Typing : public Headless {
 protected:
  Typing() {
    one->name = "one";
    one->input = true;
    stage->addChild(one);
    one->addEventListener(Event::CHANGE, on<&Typing::Count::add>(count.get()));
  }
  struct Count : Object {
    int changes = 0;
    void add() { ++changes; }
  };
  Ref<Count> count = make<Count>();
  Ref<TextField> one = field("");
};
}  // namespace

TEST(TextField, BreaksChineseAndEnglishLinesCorrectly) {
  struct Case {
    const char *text, *lines;
  };
  for (auto& [text, expected] : {
           Case{"今天的草地好软", "今天的草地|好软"},  // five characters fit into a line
           {"今天的草地，好软", "今天的草|地，好软"},  // no line begins with a comma
           {"今天的草“地”好", "今天的草|“地”好"},      // no line ends with an opening quote
           {"go to the farm", "go to the |farm"},      // breaks between words; the blank may extend beyond the edge
           {"abcdefghijklmnop", "abcdefghij|klmnop"},  // a word that is longer than a line is broken
           {"草地好好软。\n水", "草地好|好软。|水"},   // no paragraph ends with a single character in its last line
           {"带【云絮布】来", "带|【云絮布】|来"},     // except if a name would be broken
           {"带【四叶草芽】", "带|【四叶|草芽】"},     // a name that is wider than a line begins on a new line
           {"带【四叶草勋章", "带|【四叶草|勋章"},     // so does a name whose closing bracket is missing
           // \x1F is a pause in a speech. The part before the pause doesn't end with a single character either.
           {"草地好好软。\x1F水火风", "草地好|好软。\x1F水|火风"},
           {"水\r\n火\n\n风", "水|火||风"},
           {"", ""},
       }) {
    auto text5 = field(text, 104);
    text5->wraps(true);
    EXPECT_EQ(lines(*text5), expected);
  }
}

TEST(TextField, DoesntWrapTextThatFitsExactly) {
  for (double size : {13.0, 17.3, 22.0}) {
    auto text = field("攻击 attack 1.25");
    text->setFormat({.size = size});
    text->wraps(true);
    text->width(1000);
    text->width(text->textWidth() + 4);
    EXPECT_EQ(text->numLines(), 1);
    text->width(text->textWidth() + 3);
    EXPECT_EQ(text->numLines(), 2);
  }
}

TEST(TextField, ShrinksLongTextsUntilTheyFit) {
  for (bool wraps : {false, true}) {
    auto text = field("今天的草地好软，明天的草地也软", 200, wraps ? 30 : 24);
    text->wraps(wraps);
    bool cut = text->maxScrollLine() > 1 || text->textWidth() > 200;
    EXPECT_TRUE(cut);
    text->fits(true);
    EXPECT_EQ(text->maxScrollLine(), 1);
    EXPECT_LE(text->textWidth(), 200);
    EXPECT_GT(text->textWidth(), 150) << "the text isn't smaller than necessary";
    double middle = text->line(0).box.y + text->line(0).box.height / 2;
    text->text("好软");
    if (wraps) continue;
    EXPECT_NEAR(text->line(0).box.y + text->line(0).box.height / 2, middle, 0.1);
  }
}

TEST(TextField, AutoSizeFollowsTheText) {
  auto text = field("水火", 100, 50);
  text->x = 7;
  text->autoSize(TextField::AutoSize::LEFT);
  EXPECT_EQ(text->width(), 44);
  EXPECT_EQ(text->x, 7);
  double oneLine = text->height();
  text->text("水\n火风");
  EXPECT_NEAR(text->height(), 2 * oneLine - 4, 1e-9);
  text->text("");
  EXPECT_EQ(text->height(), 1);
}

TEST(TextField, ReadsAndWritesMarkup) {
  struct Case {
    const char *html, *text;
    int at;  // index of the character whose format is tested
    TextFormat format;
  };
  for (auto& [html, expected, at, format] : {
           Case{"<font color='#ff0000' size='28' >红</font>黑", "红黑", 0, {.size = 28, .colour = 0xff0000}},
           {"<font color=\"#ff0000\">红</font>黑", "红黑", 1, {.colour = 0x4a2e1a}},
           {"<b>名<font size='30'>大</b>字</font>", "名大字", 2, {.size = 30, .bold = false}},
           {"<b>名</b><br/><center>说明<br/><center>来源</center>", "名\n说明\n来源", 5, {.align = "center"}},
           {"<p align='center'>中</p>左", "中\n左", 2, {.align = "left"}},
           {"a &lt;b&gt; &amp; &#x706b; &no; 1 < 2 <u>c</u><img src='x'/>", "a <b> & 火 &no; 1 < 2 c", 0, {}},
           {"<font color='#ff0000'", "<font color='#ff0000'", 0, {}},
           {"<", "<", 0, {}},
       }) {
    auto text = field("");
    text->htmlText(html);
    EXPECT_EQ(text->text(), expected);
    auto found = text->format(at, at + 1);
    EXPECT_EQ(found, found.with(format)) << html;

    auto again = field("");  // reads the markup that `text` writes, and must contain the same text
    again->htmlText(text->htmlText());
    EXPECT_EQ(again->text(), expected);
    for (int i = 0; i < text->length(); ++i) {
      bool seen = text->characterBox(i).width > 0;
      EXPECT_TRUE(!seen || again->format(i, i + 1) == text->format(i, i + 1)) << html << i;
    }
  }
}

TEST(TextField, FormatsApplyOnlyToExistingCharacters) {
  auto text = field("今天好");
  text->setFormat({.colour = 0xff0000}, 1, 2);
  EXPECT_EQ(text->format(0, 1).colour, 0x4a2e1au);
  EXPECT_EQ(text->format(1, 2).colour, 0xff0000u);
  EXPECT_EQ(text->format().colour, std::nullopt);  // null if the characters have different formats
  EXPECT_EQ(text->format().size, 20);
  text->append("吗");
  text->setFormat({.size = 40}, 3, 4);
  EXPECT_EQ(text->format(3, 4).colour, 0x4a2e1au);
  EXPECT_EQ(text->textWidth(), 100);
  text->text("新的");
  EXPECT_EQ(text->format().colour, 0x4a2e1au);
}

TEST(TextField, ScrollsByLines) {
  auto text = field("1\n2\n3\n4\n5\n6", 100, 75);  // three lines are visible
  EXPECT_EQ(text->maxScrollLine(), 4);
  text->scrollLine(99);
  EXPECT_EQ(text->scrollLine(), 4);
  EXPECT_EQ(text->characterAt({50, 5}), 7);  // the position after the 4
  text->text("1");
  EXPECT_EQ(text->scrollLine(), 1);
}

TEST(TextField, ReusesItsPictureUntilTheTextChanges) {
  auto text = field("火火", 100, 40);
  auto draw = [&](double scale) {
    DrawList list;
    text->draw(list, {Matrix{scale, 0, 0, scale, 0, 0}, {}, {0, 0, 1000, 1000}, Blend::NORMAL});
    EXPECT_EQ(list.items.size(), 1u);
    return list.items.at(0);
  };
  auto first = draw(1.5);
  EXPECT_EQ(draw(1.5), first);
  EXPECT_EQ(first.a, 1);  // one pixel of the picture for each device pixel
  text->text("火水");
  EXPECT_NE(draw(1.5).stamp, first.stamp);

  text->edgeWidth = 6;
  text->edgeColour = 0x0000ff;
  text->textColour(0xffffff);
  auto picture = make<Bitmap>(100, 40, true, 0);
  picture->draw(text);
  int white = 0, blue = 0;
  for (int y = 0; y < 40; ++y)
    for (int x = 0; x < 100; ++x) {
      white += picture->pixel(x, y) == 0xffffffff;
      blue += picture->pixel(x, y) == 0xff0000ff;
    }
  EXPECT_GT(white, 30);
  EXPECT_GT(blue, 200);
}

TEST(TextField, HidesCharactersBeyondTheVisibleLength) {
  auto text = field("火水", 100, 40);
  auto inkOf = [&](int visible) {
    text->visibleLength = visible;
    auto picture = make<Bitmap>(100, 40, true, 0);
    picture->draw(text);
    std::array<int, 2> ink{};
    for (int y = 0; y < 40; ++y)
      for (int x = 0; x < 100; ++x) ink[x >= text->characterBox(1).x] += picture->pixel(x, y) != 0;
    return ink;
  };
  auto all = inkOf(2), first = inkOf(1);
  EXPECT_GT(all[1], 0);
  EXPECT_EQ(first, (std::array{all[0], 0}));
}

TEST(TextField, DrawsOnlyTheVisiblePartOfALongText) {
  std::string rules;
  for (int i = 0; i < 2000; ++i) rules += "火\n";
  auto text = field(rules, 40);
  text->autoSize(TextField::AutoSize::LEFT);
  DrawList start, middle;
  Pose pose{{}, {}, {0, 0, 640, 1136}};
  text->draw(start, pose);
  text->y = -20000;  // its parent has scrolled
  text->draw(middle, pose);
  ASSERT_EQ(middle.items.size(), 1u);
  EXPECT_LT(middle.items[0].pixels->height, 2500);
  EXPECT_LE(middle.items[0].ty, 0);
  EXPECT_GE(middle.items[0].ty + float(middle.items[0].pixels->height), 1136);
  text->y = -90000;
  text->draw(start, pose);
  EXPECT_EQ(start.items.size(), 1u);
}

TEST_F(Typing, AcceptsOnlyAllowedCharactersUpToTheMaximumLength) {
  one->allowed = "0-9a";
  one->maxLength = 4;
  Input::text("1");
  EXPECT_EQ(one->text(), "");  // the field has no focus
  Tour::tap("one");
  EXPECT_EQ(stage->focus(), one);
  Input::text("1-2\nb火a");
  EXPECT_EQ(one->text(), "12a");
  Input::text("345");
  EXPECT_EQ(one->text(), "12a3");
  Input::text("9");
  EXPECT_EQ(count->changes, 2);
  Input::keyDown('A', true);
  Input::text("7");
  EXPECT_EQ(one->text(), "7");
  one->allowed = "";
  for (bool secret : {false, true}) {  // passwords show as dots, so their characters needn't be in the font
    one->password = secret;
    Input::keyDown('A', true);
    Input::text("a🐉\u200D🐉");  // an emoji of several characters, joined by an invisible one
    EXPECT_EQ(one->text(), secret ? "a🐉\u200D🐉" : "a");
  }
  Tour::tapAt({600, 900});
  EXPECT_EQ(stage->focus(), nullptr);
}

TEST_F(Typing, EditsAtTheCaret) {
  one->y = 100;
  Tour::tapAt({10, 85});  // on the frame drawn around the line
  EXPECT_EQ(stage->focus(), one);
  Input::text("小怪兽🐣");  // the font has no 🐣
  Input::keyDown(Keys::LEFT);
  Input::compose("huo");
  EXPECT_EQ(one->text(), "小怪兽");  // text that is still being composed isn't part of text()
  EXPECT_GT(one->textWidth(), 60);
  Input::compose("");
  Input::text("火");
  EXPECT_EQ(one->text(), "小怪火兽");
  Input::keyDown(Keys::BACKSPACE);
  Input::keyDown(Keys::DELETE);
  EXPECT_EQ(one->text(), "小怪");
  Input::keyDown(Keys::HOME_KEY, false, true);
  Input::keyDown('X', true);
  EXPECT_EQ(one->text(), "");
  Input::keyDown('V', true);
  Input::keyDown('V', true);
  EXPECT_EQ(one->text(), "小怪小怪");
  one->press({one->characterBox(2).x + 2, 10});
  EXPECT_EQ(one->caret(), 2);
}

TEST_F(Typing, TheCaretBlinksAndStaysInTheField) {
  one->width(60);
  Tour::tap("one");
  Input::text("一二三四五六七八");
  Rect caret = one->caretBox();
  EXPECT_TRUE(caret.x > 40 && caret.right() <= 60) << caret.x;
  auto items = [&] {
    DrawList list;
    one->draw(list, {{}, {}, {0, 0, 999, 999}, Blend::NORMAL});
    return list.items.size();
  };
  EXPECT_EQ(items(), 2u);
  Tour::wait(600);
  EXPECT_EQ(items(), 1u);
}
