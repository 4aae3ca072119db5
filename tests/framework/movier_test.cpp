/*
 * Plays clips whose frame labels divide them into sections, and a clip that appears where the
 * pointer is pressed. The tests build their frames from a list of labels, advance the display loop
 * and compare the frame numbers that were shown. Events go into a log that is emptied at each
 * check. A status repeats until something else is requested, while an action plays a given number
 * of times and then returns to a status.
 */
#include "framework/frames/movier.h"

#include "framework/display/stage_driver.h"
#include "framework/effects/game_click_movie.h"
#include "support/headless.h"

namespace {
class MovierTest : public Headless {
 protected:
  struct Ear : Object {
    std::string log;
    void hit() { log += "!"; }
    // The event's data is the label of the action that has ended.
    void complete(MovierEvent& e) { log += " " + e.data.text(); }
    std::string taken() { return std::exchange(log, {}); }
  };

  // The first label belongs to index 0 in the collector, which is frame 1 for the clip. An empty
  // label continues the section before it.
  static Ref<FrameCollector> frames(std::initializer_list<const char*> labels) {
    auto all = make<FrameCollector>(int(labels.size()));
    int at = 0;
    for (auto label : labels) {
      auto frame = make<BitFrame>(make<Bitmap>(2, 2));
      frame->label = label;
      all->set(at++, frame);
    }
    return all;
  }
  // Returns the clip's frame numbers, from 1, in the next `count` display frames.
  static std::string play(const Ref<BitMovieClip>& clip, int count) {
    std::string shown;
    for (int i = 0; i < count; ++i) {
      Loop::step();
      shown += std::to_string(clip->currentFrame());
    }
    return shown;
  }
  Ref<Ear> ear = make<Ear>();
};
}  // namespace

TEST_F(MovierTest, ReturnsToItsLoopingStatusAfterAnAction) {
  // The sections are walk with frames 1 and 2, strike with 3 to 5, and rest with 6 and 7. The
  // label event_hit_2 does not start a section; it sends the event hit when frame 4 is shown.
  auto m = make<Movier>(frames({"walk", "", "strike", "event_hit_2", "", "rest", ""}));
  stage->addChild(m);
  m->addEventListener("hit", on<&Ear::hit>(ear.get()));
  m->addEventListener(MovierEvent::ACTION_COMPLETE, on<&Ear::complete>(ear.get()));
  m->gotoStatus("walk");
  EXPECT_EQ(play(m, 4), "2121");
  m->gotoAction("strike", 2);
  EXPECT_EQ(m->currentFrame(), 3);
  // During an action, a new status is only noted. Frame 3 is already on display, so the steps show
  // 4 5, then 3 4 5 for the second pass, and then rest.
  m->gotoStatus("rest");
  EXPECT_EQ(play(m, 8), "45345676") << "the action is played twice, and then the status that was requested meanwhile";
  EXPECT_EQ(ear->taken(), "!! strike");
  // With a count of 0, the action repeats until breakAction ends it. The clip then returns to
  // rest, and no completion is reported.
  m->gotoAction("strike", 0);
  play(m, 50);
  m->breakAction();
  EXPECT_EQ(m->currentFrame(), 6);
  EXPECT_EQ(ear->taken().find("strike"), std::string::npos);
  // With true, the clip stops after the action instead of looping through its status.
  m->gotoAction("strike", 1, true);
  play(m, 5);
  EXPECT_FALSE(m->isPlaying());
  EXPECT_EQ(m->currentFrame(), 6) << "the movie stays on the frame that it has reached";
  EXPECT_EQ(ear->taken(), "! strike");
}

TEST_F(MovierTest, ClickClipPlaysOnceAtEachPress) {
  StageDriver::startup(stage);
  auto clip = make<GameClickMovie>(frames({"", "", ""}));
  stage->addChild(clip);
  EXPECT_FALSE(clip->visible);
  // The second press comes while the clip is still playing for the first one. It moves the clip
  // and starts it again from frame 1.
  for (double x : {100.0, 200.0}) {
    // Input expects device coordinates, so the point on the stage is converted first.
    Input::pointerDown(stage->deviceMatrix() * Point{x, 50});
    EXPECT_TRUE(clip->visible);
    EXPECT_EQ(clip->x, x);
    EXPECT_EQ(clip->currentFrame(), 1);
    Input::pointerUp(stage->deviceMatrix() * Point{x, 50});
    Loop::step();
    EXPECT_TRUE(clip->visible);
  }
  play(clip, 3);
  EXPECT_FALSE(clip->visible);
  // A paused clip ignores presses and stays hidden.
  clip->pause();
  Input::pointerDown({});
  EXPECT_FALSE(clip->visible);
}
