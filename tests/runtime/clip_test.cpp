/*
 * Plays small clips that are written as SVG text and checks how their timeline treats frames,
 * signals, loops, children and input. Most tests build a clip, advance it with Loop::step() or a
 * goto method, and compare the frame number, the children or the events that Ears recorded. The
 * last test packs classes to bytes, loads them back by name and then loads damaged copies. The
 * stage is shared by the tests, so the fixture empties it before and after each one.
 */
#include "runtime/display/clip.h"

#include <gtest/gtest.h>

#include "runtime/display/art.h"
#include "runtime/display/art_class.h"
#include "runtime/display/input.h"
#include "runtime/display/stage.h"
#include "runtime/sound/sound.h"
#include "runtime/time/loop.h"
#include "support/headless.h"
#include "support/log_lines.h"
#include "workshop/svg/svg_reader.h"

namespace {

Ref<Clip> clip(const std::string& inside, const std::string& attributes = "") {
  return make<Clip>(SvgReader().readText("<svg " + attributes + ">" + inside + "</svg>", "test.Clip"));
}

class Ears : public Container {  // records the events that a clip sends
 public:
  std::string heard;
  void hear(Event& event) { heard += event.type + " "; }
  // Jumps while the clip is still sending the signals of its current frame.
  void back(Event& event) { event.targetAs<Clip>()->gotoAndPlay("start"); }
};

class OnStage : public testing::Test {
 protected:
  void SetUp() override { stage->removeChildren(); }
  void TearDown() override { stage->removeChildren(); }
  // Puts the clip on the stage, where Loop::step() advances it, and returns it so that a test can
  // build and show it in one expression.
  Ref<Clip> show(const Ref<Clip>& clip) {
    stage->addChild(clip);
    return clip;
  }
  Ref<Stage> stage = Stage::getIns();
};

using ArtPackages = Headless;
}  // namespace

TEST_F(OnStage, ClipsLoopAndSendTheirSignals) {
  auto one = show(clip("<rect id='a' width='4' height='4'/>", "length='4' signals='1:first 3:hit 3:again 4:end'"));
  auto ears = make<Ears>();
  for (auto type : {"first", "hit", "again", "end"}) one->addEventListener(type, on<&Ears::hear>(ears.get()));
  EXPECT_EQ(one->currentFrame(), 1);
  std::string frames;
  for (int i = 0; i < 5; ++i) {
    Loop::step();
    frames += std::to_string(one->currentFrame());
  }
  EXPECT_EQ(frames, "23412");
  // The clip was already on frame 1 when the listeners were added, so "first" is heard only after
  // the loop returns there. The two signals of frame 3 come in the order in which they are
  // written.
  EXPECT_EQ(ears->heard, "first hit again end first ");
}

TEST_F(OnStage, ClipsRepeatTheirLoopsAndHaltAtStops) {
  // "run" covers frames 3 to 5, because the next label begins at 6. Playback goes 1 2 3 4 5 3 4 5
  // and so on, and reaches frame 6 only by a jump.
  auto one = show(clip("", "length='9' labels='1:start 3:run 6:jump' loops='run' stops='9'"));
  for (int i = 0; i < 20; ++i) {
    Loop::step();
    EXPECT_LE(one->currentFrame(), 5);  // "run" repeats
  }
  EXPECT_GE(one->currentFrame(), 3);
  one->gotoAndPlay("jump");
  EXPECT_EQ(one->currentFrameLabel(), "jump");
  // Three steps lead from 6 to 9. The other six would wrap around if the stop didn't hold the
  // clip.
  for (int i = 0; i < 9; ++i) Loop::step();
  EXPECT_EQ(one->currentFrame(), 9);
  EXPECT_FALSE(one->isPlaying());

  one->nextFrame();
  EXPECT_EQ(one->currentFrame(), 9);
  // Frame numbers below 1 are clamped to the first frame.
  one->gotoAndStop(-3);
  EXPECT_EQ(one->currentFrame(), 1);
  LogLines log;
  // An unknown label leaves both the frame and the stopped state as they were, and its name is
  // logged.
  one->gotoAndPlay("nowhere");
  EXPECT_EQ(one->currentFrame(), 1);
  EXPECT_FALSE(one->isPlaying());
  EXPECT_TRUE(log.contains("nowhere"));
}

TEST_F(OnStage, ASignalListenerMayJumpToAnotherFrame) {
  // Every third step reaches frame 4, where "turn" sends the clip back to 1. "late" belongs to the
  // same frame but must be dropped, since the clip has left that frame by then.
  auto one = show(clip("", "length='6' labels='1:start' signals='4:turn 4:late 5:never'"));
  auto ears = make<Ears>();
  one->addEventListener("turn", on<&Ears::back>(ears.get()));
  for (auto type : {"late", "never"}) one->addEventListener(type, on<&Ears::hear>(ears.get()));
  for (int i = 0; i < 12; ++i) {
    Loop::step();
    EXPECT_LE(one->currentFrame(), 4);
  }
  EXPECT_EQ(ears->heard, "");
}

TEST_F(OnStage, GotoAddsNewChildrenAndKeepsExistingOnes) {
  auto one = clip(
      "<rect id='back' width='9' height='9'/><g id='late' frames='2-3'><rect width='1' height='1'/></g>"
      "<g id='far' frames='3'/><rect id='top' width='1' height='1'/>");
  one->stop();
  EXPECT_FALSE(one->childByName("late"));
  auto back = one->childByName("back");
  one->gotoAndStop(3);
  auto late = one->childByName("late");
  ASSERT_TRUE(late);
  EXPECT_EQ(one->childByName("back"), back);
  std::string order;
  for (auto& child : one->children()) order += child->name + " ";
  // "late" and "far" are inserted at their drawn depth, below "top", although "top" was there
  // before them.
  EXPECT_EQ(order, "back late far top ");
  one->gotoAndStop(2);
  // Frames 2 and 3 share one object, so state that code has set on a child survives a jump within
  // its range.
  EXPECT_EQ(one->childByName("late"), late);
  EXPECT_FALSE(one->childByName("far"));
}

TEST_F(OnStage, TextInADrawingTakesNoTaps) {
  auto one = show(clip("<rect width='90' height='60'/><text x='10' y='40' font-size='30'>Hello</text>"));
  // The point lies on the text as well as on the rectangle, and the clip itself is the target.
  EXPECT_EQ(Input::targetAt({30, 30}), one);
}

TEST_F(OnStage, TheTimelineDoesntUndoChangesMadeByCode) {
  auto one = clip(
      "<rect id='moved' width='2' height='2' motion='1; 5 translate(40 0)'/>"
      "<rect id='wrapped' width='2' height='2' frames='1-3'/><rect id='removed' width='2' height='2' frames='1 3-4'/>"
      "<rect id='new' width='2' height='2' frames='3'/>");
  auto moved = one->childByName("moved"), wrapped = one->childByName("wrapped");
  one->gotoAndStop(3);
  // The motion goes from 0 at frame 1 to 40 at frame 5, so frame 3 is halfway.
  EXPECT_EQ(moved->x, 20);
  moved->x = 7;
  auto box = make<Container>();
  // The box takes the depth of "wrapped" before addChild() moves "wrapped" out of the clip;
  // afterwards its index could no longer be asked for.
  one->addChildAt(box, one->childIndex(wrapped.get()));
  box->addChild(wrapped);
  one->removeChild(one->childByName("removed"));
  one->gotoAndStop(5);
  // The timeline would put it at 40 here, but a position set by code wins.
  EXPECT_EQ(moved->x, 7);
  // Its frames end at 3, yet the timeline doesn't remove a child that code has given another
  // parent.
  EXPECT_EQ(wrapped->parent(), box.get());
  one->gotoAndStop(3);
  EXPECT_FALSE(one->childByName("removed"));
  // "wrapped" and "removed" are no longer children of the clip, so the place of "new" has to be
  // found without them. The box still stands for the old depth.
  EXPECT_EQ(one->childIndex(one->childByName("new").get()), one->childIndex(box.get()) + 1);
}

TEST_F(OnStage, OffStageClipsAdvanceOnlyWithAFrameListener) {
  auto one = clip("<g length='3' id='inner'/>", "length='5'");
  Loop::step();
  EXPECT_EQ(one->currentFrame(), 1);
  auto ears = make<Ears>();
  one->addEventListener(Event::ENTER_FRAME, on<&Ears::hear>(ears.get()));
  Loop::step();
  EXPECT_EQ(one->currentFrame(), 2);
  show(one);
  Loop::step();
  // The inner clip is on 2 and not on 3: it didn't advance in the step before, when only the outer
  // clip had a frame listener.
  EXPECT_EQ(std::static_pointer_cast<Clip>(one->childByName("inner"))->currentFrame(), 2);
}

TEST_F(ArtPackages, RestorePackedClassesAndSurviveDamage) {
  SvgReader reader;
  auto drawn = reader.readText(
      "<svg length='8' labels='2:go' signals='3:hit' loops='go'><defs><linearGradient id='g'><stop stop-color='#f00'/>"
      "<stop offset='1' stop-color='#00f'/></linearGradient></defs><circle r='20' cx='20' cy='20' fill='url(#g)'/>"
      "<g id='inner' opacity='.5' frames='2-4'><rect width='5' height='5' motion='1; 4 rotate(90) out'/></g>"
      "<text id='text_a' x='3' y='9' width='70' font-size='20'>你好</text><use id='other' href='mov.Other' "
      "caption='x'/></svg>",
      "test.Packed");
  auto bytes =
      packArt({{"test.Empty", reader.readText("<svg/>", "test.Empty")}, {"test.Packed", drawn}, {"test.Also", drawn}});
  ASSERT_TRUE(Art::load("test", bytes));
  auto made = std::dynamic_pointer_cast<Clip>(Art::create("test.Packed"));
  ASSERT_TRUE(made);
  EXPECT_EQ(Art::nameOf(*made), "test.Packed");
  EXPECT_TRUE(Art::create("test.Also"));
  EXPECT_FALSE(Art::create("test.Unknown"));
  // Packing the restored class again must give the same bytes as packing the drawn one, which
  // compares all packed fields at once.
  EXPECT_EQ(packArt({{"", made->art()}}), packArt({{"", drawn}}));
  // "inner" exists on frames 2 to 4 only, and "go" is frame 2.
  made->gotoAndStop("go");
  EXPECT_EQ(made->childByName("inner")->alpha, 0.5);
  Art::unload("test");
  EXPECT_FALSE(Art::has("test.Packed"));

  // A class that is a sound file, and a class that is invalid because one child is both a drawing and a text.
  auto sound = std::make_shared<ArtClass>(), twofold = std::make_shared<ArtClass>(*drawn);
  sound->sound = "RIFF";
  twofold->children[0].text = std::make_shared<ArtText>();
  // The first child is the circle. It must still have its drawing, or the added text wouldn't make
  // the class invalid.
  ASSERT_TRUE(twofold->children[0].drawing);
  ASSERT_TRUE(Art::load("files", packArt({{"snd.Hum", sound}})));
  EXPECT_TRUE(std::dynamic_pointer_cast<Sound>(Art::create("snd.Hum")));
  Art::unload("files");
  Art::load("twofold", packArt({{"test.Twofold", twofold}}));
  EXPECT_FALSE(Art::create("test.Twofold"));
  Art::unload("twofold");

  // Reading a damaged file must end, and not crash.
  testing::internal::CaptureStderr();
  for (size_t i = 0; i < bytes.size(); i += 3) {
    auto broken = bytes;
    // Flips one bit, and a different one as i grows: i = 9 flips bit 1, i = 12 flips bit 4.
    broken[i] = char(broken[i] ^ (1 << i % 8));
    // Cutting at i also drops the flipped byte, so these rounds test plain truncation. The first
    // one, i = 0, loads an empty file.
    if (i % 7 == 0) broken.resize(i);
    if (Art::load("broken", broken)) Art::create("test.Packed");
  }
  Art::unload("broken");
  testing::internal::GetCapturedStderr();
}
