/*
 * Checks the reader that turns SVG text into art for clips, from single path commands up to whole
 * drawings. Some tests draw a fragment into a transparent bitmap and compare pixels, others read
 * the names, matrices and sizes of the children. The tests for errors collect the log, where a
 * message starts with the name of the drawing and the line. The last test feeds damaged text for
 * two seconds and has no expectations: it passes if nothing crashes and the loop ends.
 */
#include <gtest/gtest.h>

#include <chrono>
#include <random>

#include "runtime/display/art_class.h"
#include "runtime/display/clip.h"
#include "runtime/display/shape.h"
#include "support/damage.h"
#include "support/headless.h"
#include "support/log_lines.h"
#include "workshop/svg/path_data.h"
#include "workshop/svg/svg_reader.h"

namespace {

Ref<Bitmap> draw(const std::string& inside, int width = 40, int height = 20) {
  auto clip = make<Clip>(SvgReader().readText("<svg>" + inside + "</svg>", "test.Drawing"));
  auto picture = make<Bitmap>(width, height, true, 0);
  picture->draw(clip);
  return picture;
}
}  // namespace

TEST(Svg, ReadsAllPathCommands) {
  // steps holds one letter for each stored step. Shorthand becomes plain steps: h and v turn into
  // lines, while arcs and quadratic curves turn into cubic ones, so a half circle gives CC. bounds
  // are those of the curve, not of its control points: Q5 10 with both ends at 0 reaches only 5,
  // and T mirrors it to -5.
  struct Case {
    const char *data, *steps;
    Rect bounds;
  } cases[] = {
      {"M1 2h8v6H1z", "MLLLZ", {1, 2, 8, 6}},
      {"m1,2 8 0 0 6-8 0Z", "MLLLZ", {1, 2, 8, 6}},
      {"M10-5.5.5-5", "ML", {0.5, -5.5, 9.5, 0.5}},
      {"M0 0A5 5 0 0110 0", "MCC", {0, -5, 10, 5}},  // no blanks around the flags
      {"M0 0a5 5 0 1 0 10 0", "MCC", {0, 0, 10, 5}},
      {"M0 0Q5 10 10 0T20 0", "MCC", {0, -5, 20, 10}},
      {"M0 0C0 5 10 5 10 0S20-5 20 0", "MCC", {0, -3.75, 20, 7.5}},
      {"M0 0H9ZL5 5", "MLZML", {0, 0, 9, 5}},
  };
  for (auto& one : cases) {
    Path path;
    EXPECT_TRUE(readPath(one.data, path)) << one.data;
    std::string steps;
    // Uses the step as an index, so the letters must stand in the order of the step values.
    for (auto step : path.steps) steps += "MLCZ"[step];
    EXPECT_EQ(steps, one.steps) << one.data;
    Rect box = path.bounds();
    for (auto side : {&Rect::x, &Rect::y, &Rect::width, &Rect::height})
      EXPECT_NEAR(box.*side, one.bounds.*side, 0.05) << one.data;
  }
  Path half;
  EXPECT_FALSE(readPath("M1 2L3 4 5", half));
  // The 5 lacks its second coordinate. The path keeps the M and the L that were complete before
  // it.
  EXPECT_EQ(half.steps.size(), 2u);
}

TEST(Svg, ChildrenInheritColoursFromGroupsAndUses) {
  // The first use takes its fill from the group and its color from its own attribute; the second
  // overrides both, the color in a style. Only the second rectangle of the part follows color,
  // through currentColor.
  auto picture = draw(
      "<defs><g id='part'><rect width='10' height='10'/><rect x='10' width='10' height='10' "
      "fill='currentColor'/></g></defs>"
      "<g fill='#f00'><use href='#part' color='#0f0'/><use href='#part' x='20' fill='blue' style='color: #ff0'/></g>"
      "<g opacity='.5' fill='#000'><rect y='10' width='10' height='10'/><rect y='10' width='10' height='10'/></g>");
  EXPECT_EQ(picture->pixel(5, 5), 0xFFFF0000);
  EXPECT_EQ(picture->pixel(15, 5), 0xFF00FF00);
  EXPECT_EQ(picture->pixel(25, 5), 0xFF0000FF);
  EXPECT_EQ(picture->pixel(35, 5), 0xFFFFFF00);
  EXPECT_NEAR(picture->pixel(5, 15) >> 24, 128, 1);  // the group is transparent as a whole, not each of its shapes
}

TEST(Svg, ClipPathsLimitTheDrawingAndItsSize) {
  std::string clip = "<clipPath id='c'><rect width='5' height='5'/></clipPath>";
  auto picture = draw(clip +
                      "<g clip-path='url(#c)' transform='translate(10 0)'><rect width='20' height='20'/></g>"
                      "<g id='mc' clip-path='url(#c)'><rect width='20' height='20' fill='#f00'/></g>");
  // The clip path moves with its group: it covers x from 10 to 15, so 12 is inside and 16 outside,
  // although the rectangle reaches 30.
  EXPECT_EQ(picture->pixel(12, 2), 0xFF000000);
  EXPECT_EQ(picture->pixel(16, 2), 0u);
  EXPECT_EQ(picture->pixel(2, 2), 0xFFFF0000);
  EXPECT_EQ(picture->pixel(2, 8), 0u);
  // The clipped group holds an unnamed shape and a named child; the limit of 5 must apply to both,
  // or the width would be 9.
  auto whole = make<Clip>(SvgReader().readText(
      "<svg>" + clip +
          "<g clip-path='url(#c)'><rect width='9' height='9'/><g id='a'><rect width='9' height='9'/></g></g></svg>",
      "test.Masked"));
  EXPECT_EQ(whole->width(), 5);
}

TEST(Svg, GradientsScaleToTheShapeOrTheDrawing) {
  auto picture = draw(
      "<linearGradient id='fit'><stop stop-color='#f00'/><stop offset='1' stop-color='#00f'/></linearGradient>"
      "<linearGradient id='space' href='#fit' gradientUnits='userSpaceOnUse' x2='40'/>"
      "<rect x='20' width='20' height='10' fill='url(#fit)'/><rect x='20' y='10' width='20' height='10' "
      "fill='url(#space)'/>");
  auto red = [&](int x, int y) { return int(picture->pixel(x, y) >> 16 & 255); };
  // The centre of pixel 21 is 21.5. Across the shape that is 1.5 / 20, so red is 255 * 0.925 =
  // 236; across the drawing it is 21.5 / 40, so red is 255 * 0.4625 = 118.
  EXPECT_NEAR(red(21, 5), 236, 4);
  EXPECT_NEAR(red(21, 15), 118, 4);
}

TEST(Svg, NamedElementsBecomeChildrenAndOthersAreMerged) {
  auto art = SvgReader().readText(
      "<svg><defs><circle id='part' r='3'/></defs><rect width='9' height='9'/><g transform='translate(5 6)'>"
      "<rect width='2' height='2'/><g id='mc_a' transform='scale(2)'><use href='#part'/></g><rect id='img_b' "
      "width='30' "
      "height='10' slice='4 2'/><use href='#part'/></g><g><use href='#part'/></g>"
      "<text id='text_c' x='50' y='20' width='80' text-anchor='middle' font-size='20' fill='#123456'> a\n  b "
      "</text></svg>",
      "test.Skin");
  auto clip = make<Clip>(art);
  std::string names;
  for (auto& child : clip->children()) names += (child->name.empty() ? "-" : child->name) + " ";
  // A dash is a child without a name. Unnamed neighbours merge into one child, but not across a
  // named one, since that would change what covers what: the last two circles form the second
  // dash.
  EXPECT_EQ(names, "- mc_a img_b - text_c ");
  auto mc = std::dynamic_pointer_cast<Clip>(clip->childByName("mc_a"));
  ASSERT_TRUE(mc);
  // The translation of the unnamed group is folded into the named child, as the group itself
  // leaves no node behind.
  EXPECT_EQ(mc->matrix(), (Matrix{2, 0, 0, 2, 5, 6}));
  auto img = std::dynamic_pointer_cast<Shape>(clip->childByName("img_b"));
  ASSERT_TRUE(img);
  // Slices of 4 and 2 leave 30 - 2 * 4 = 22 by 10 - 2 * 2 = 6 for the middle.
  EXPECT_EQ(img->nineSlice, (Rect{4, 2, 22, 6}));
  auto text = std::dynamic_pointer_cast<TextField>(clip->childByName("text_c"));
  ASSERT_TRUE(text);
  EXPECT_EQ(text->text(), "a b");
  EXPECT_EQ(text->textColour(), 0x123456u);
  // With the anchor in the middle, the field of 80 starts at 50 - 80 / 2 = 10. In SVG, y is the
  // baseline and not the top edge.
  EXPECT_EQ(text->x, 10);
  EXPECT_NEAR(text->y + text->baseline(), 20, 1e-9);
}

TEST(Svg, ReportsErrorsWithTheirLineAndDrawsTheRest) {
  LogLines log;
  auto picture = draw(
      "\n<rect width='10' height='10' fill='#f00'/>\n<use href='#missing'/><circle r='x'/>\n<g id='a'><use "
      "href='#a'/></g>"
      "\n<rect x='10' width='10' height='10' fill='#0f0'/><unknown/>\n<path d='M0 0L5'/></svg><rect <");
  EXPECT_FALSE(log.contains("missing")) << "the missing id may be in the part that can't be read";
  draw("\n\n<use href='#missing'/>");
  EXPECT_EQ(picture->pixel(5, 5), 0xFFFF0000);
  EXPECT_EQ(picture->pixel(15, 5), 0xFF00FF00);
  auto told = [&](const std::string& place, const std::string& what) {
    return std::ranges::any_of(log.lines, [&](auto& line) {
      return line.starts_with("test.Drawing:" + place) && line.find(what) != line.npos;
    });
  };
  EXPECT_TRUE(told("3:", "missing"));
  EXPECT_TRUE(told("4:", "circle"));
  EXPECT_TRUE(told("5:", "unknown"));
  EXPECT_TRUE(told("6:", "path"));
}

TEST(Svg, ReadsEditorFilesAndReportsUnsupportedFeatures) {
  auto art = SvgReader().readText(
      "<svg><g id='layer1'><g id='g12-6'><rect id='img_box' width='9' height='9'/></g><use id='use39' "
      "href='#part'/></g>"
      "<symbol id='part'><text id='text5' x='1' y='20'><tspan x='1' y='20' style='font-size:30px'>早上好</tspan>"
      "<tspan x='1' y='55' style='font-size:30px'>小面包</tspan></text></symbol></svg>",
      "test.Drawing");
  std::vector<std::string> names, texts;
  for (auto& child : art->children) {
    if (!child.name.empty()) names.push_back(child.name);
    if (child.text) texts.push_back(child.text->text + " " + std::to_string(int(*child.text->format.size)));
  }
  EXPECT_EQ(names, std::vector<std::string>{"img_box"}) << "ids that editors generate aren't names";
  EXPECT_EQ(texts, std::vector<std::string>{"早上好\n小面包 30"});

  const char* shape = "width='9' height='9'/>";
  for (std::string unknown :
       {std::string("<defs><style>.a{fill:red}</style></defs>"), std::string("<rect class='a' ") + shape,
        std::string("<rect style='filter:url(#blur)' ") + shape, std::string("<rect mask='url(#m)' ") + shape,
        std::string("<rect style='mix-blend-mode:multiply' ") + shape,
        std::string("<path marker-end='url(#m)' d='M0 0h9'/>"),
        std::string("<defs><pattern id='p'/></defs><rect fill='url(#p)' ") + shape,
        std::string("<rect x='10mm' ") + shape, std::string("<rect stroke-width='3mm' ") + shape,
        std::string("<text font-size='2em'>a</text>"), std::string("<text>a<tspan fill='red'>b</tspan></text>"),
        std::string("<text><textPath>a</textPath></text>"), std::string("<g id='a'/><g id='a'/>"),
        std::string(
            "<linearGradient id='g' spreadMethod='repeat'><stop/><stop/></linearGradient><rect fill='url(#g)' ") +
            shape}) {
    LogLines log;
    SvgReader().readText("<svg>" + unknown + "</svg>", "test.Drawing");
    EXPECT_EQ(std::ranges::count(log.text(), '\n'), 1) << unknown << "\n" << log.text();
  }
  // These look similar but must stay silent, for instance because filter:none and a normal blend
  // mode change nothing.
  for (auto plain :
       {"<rect style='filter:none;stroke-miterlimit:4;mix-blend-mode:normal;fill:none' width='9' height='9'/>",
        "<switch><foreignObject requiredExtensions='x'/><g/></switch>", "<text y='1'>a<tspan>b</tspan></text>"}) {
    LogLines log;
    SvgReader().readText(std::string("<svg>") + plain + "</svg>", "test.Drawing");
    EXPECT_EQ(log.text(), "") << plain;
  }
}

// Damaged drawings must neither crash the reader nor keep it busy for long. The test needs a running program, because
// the reader looks up classes in Art if a drawing names them.
class DamagedSvg : public Headless {};
TEST_F(DamagedSvg, DoesntCrashTheReader) {
  const std::string whole =
      "<svg width='100' height='80' length='9' labels='1:a 4:b' signals='3:hit' slice='9'><defs><radialGradient id='r' "
      "cx='.3'><stop stop-color='#fff' stop-opacity='.5'/><stop offset='100%' "
      "stop-color='rgb(1,2,3)'/></radialGradient>"
      "<g id='p' fill='currentColor'><path d='M0-14C5-6 10-1 10 4S-10 10-10 4C-10-1-5-6 0-14ZM3 3A5 5 0 1 0 9 9Q3 3 4 "
      "4T5 5'/>"
      "<use href='#q' transform='rotate(20 3 4) scale(.5 2) skewX(3)'/></g><ellipse id='q' rx='9' ry='7' "
      "fill='url(#r)' "
      "stroke='#f80' stroke-dasharray='3 2'/></defs><g opacity='.4'><use href='#p' x='20' y='9' color='#123'/></g>"
      "<clipPath id='c'><rect width='20' height='20'/></clipPath><g id='mc' clip-path='url(#c)' frames='2-5 b'>"
      "<use href='#q' motion='1 scale(.2); 5 scale(2) rotate(90) out'/></g><text x='5' y='20' width='40'>你好<tspan "
      "dy='9'>!</tspan></text></svg>";
  // The fixed seed repeats the same sequence of damage in every run; only the number of rounds
  // depends on the speed of the machine.
  std::mt19937 random(7);
  testing::internal::CaptureStderr();  // drops thousands of correct error messages
  auto end = std::chrono::steady_clock::now() + std::chrono::seconds(2);
  while (std::chrono::steady_clock::now() < end) {
    auto text = damaged(whole, random);
    // About half of the rounds also put a random number in place of one character. It can be
    // negative or very large, which tries extreme sizes and counts.
    if (random() % 2) text.replace(random() % text.size(), 1, std::to_string(int(random())));
    SvgReader reader;
    auto clip = make<Clip>(reader.readText(text, "damaged"));
    clip->gotoAndStop(4);
    make<Bitmap>(50, 50)->draw(clip);
  }
  testing::internal::GetCapturedStderr();
}
