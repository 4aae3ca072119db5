/*
 * Plays stories through the one StoryPanel and checks what the player and the caller notice: page
 * text, answers, ends, music, the black cover and the record of seen stories. Tests put short
 * scripts in place of packed ones, start them with callbacks to a Heard object, and step the time
 * with Tour::wait. Some start a story while another one runs, fades in or shows a message, to
 * check the order of play and which listener is called.
 */
#include "story/story_panel.h"

#include "battle/field/battle_ground.h"
#include "framework/device/mobi_tools.h"
#include "framework/device/platform.h"
#include "runtime/system/file.h"
#include "stories.h"
#include "story/fen_res_center.h"
#include "support/log_lines.h"
#include "ui/popups/alert.h"
#include "ui/popups/blacker.h"
#include "ui/popups/pop_center.h"
#include "ui/resources/rm.h"
#include "ui/sound/sound_center.h"
#include "workshop/story_text.h"

struct StoryPanelTest : Stories {
  // The callbacks go to the object that `heard` holds at this moment, so a test must replace it
  // before calling this.
  Ref<StoryPanel> start(const std::string& script, bool blackShow = true, bool history = true) {
    auto panel = StoryPanel::getIns();
    panel->start(script, on<&Heard::end>(heard.get()),
                 {.blackShow = blackShow, .history = history, .answered = on<&Heard::answer>(heard.get())});
    return panel;
  }
  // Replaces the packed script of that name.
  static void write(const std::string& name, const std::string& text) {
    auto file = make<ResourceVo>(name + ".json");
    file->data(text);
    RM::getInstance()->add(file);
  }
};

TEST_F(StoryPanelTest, EveryScriptPlaysToItsEndAndFitsThePage) {
  LogLines log;
  int played = 0;
  for (auto& file : File::at("content/stories").list()) {
    if (!file.name().ends_with(".story")) continue;
    auto name = file.name().substr(0, file.name().find('.'));
    auto panel = start(name, false);
    // `played` is the number of ends so far, so the loop runs until this story reports its own. A
    // story that gets stuck stops after 2000 steps and fails below.
    for (int step = 0; heard->ends == played && step < 2000; ++step) {
      Loop::step(100);
      ASSERT_LE(page().numLines(), 3) << name << ": " << page().text();
      FenLore::para("textDelay", 0);
      panel->continuePlay();
      // Tries options 1 to 3 in turn, each for seven steps, and consecutive stories begin with
      // different ones. With played 4, steps 14 to 20 give 1 + 6 % 3 = 1, and step 21 gives 1 + 7
      // % 3 = 2. If that number isn't on the screen, the plain name is looked up instead.
      auto answer = Tour::find("FenOptionItemUI#" + std::to_string(1 + (played + step / 7) % 3));
      if (!answer) answer = Tour::find("FenOptionItemUI");
      if (answer && answer->parent()->childrenTakeTaps) answer->dispatchEvent(PointerEvent::CLICK);
      Input::keyUp(Keys::SPACE);
    }
    // The count must grow by exactly one, so a story that reports its end twice fails too.
    ASSERT_EQ(heard->ends, ++played) << name;
    // No message box is open, and the panel stays until its caller closes it.
    ASSERT_EQ(PopCenter::getIns()->topPanel(), panel) << name;
    // With blackShow false the panel stays after the end, and would be in the way of the next
    // story.
    panel->endOut();
  }
  EXPECT_EQ(log.linesWith({"没有", "失败"}), "");
  // Without this, an empty folder would pass.
  EXPECT_GT(played, 300);
}

TEST_F(StoryPanelTest, SkippedStoriesCountAsSeenAndRestoreTheMusic) {
  SoundCenter::getIns()->bgmPlay(GameSound::bgm_farm);
  start("sys_guide_1");
  Tour::wait(2500);
  EXPECT_FALSE(SoundCenter::getIns()->bgmIsPlaying());
  Tour::tap("btn_skip");
  StoryPanel::skip();  // a hasty second tap
  Tour::wait(1500);
  EXPECT_EQ(heard->ends, 1);
  EXPECT_TRUE(SoundCenter::getIns()->bgmIsPlaying());
  EXPECT_FALSE(PopCenter::getIns()->topPanel());
  EXPECT_EQ(Blacker::getIns()->alpha, 0);

  start("bond_3013010_1_0", true, false);
  Tour::wait(1500);
  Tour::tap("btn_skip");
  Tour::wait(1500);
  EXPECT_EQ(heard->events, "true ") << "skipping an offer accepts it";
  // The second story was started with history false, so only the first is recorded.
  EXPECT_EQ(Master->history->passStory, std::set<std::string>{"sys_guide_1"});
}

// Covers three failures: a script that doesn't exist, one that isn't valid JSON, and one whose
// background picture is missing.
TEST_F(StoryPanelTest, MissingStoriesOrPicturesDontLeaveABlackScreen) {
  write("sys_guide_1", "{broken");
  write("bond_3013010_1_0", StoryText("bg bg_farm\n: words").script.json());
  FenResCenter::makeIns()->entry("bg_farm").set("src", "data/img/lost/bg_farm.jpg");
  for (std::string script : {"no_such_story", "sys_guide_1", "bond_3013010_1_0"}) {
    heard = make<Heard>();
    // The screen is black before the start, so the failed story has to clear it.
    Blacker::getIns()->show();
    auto panel = start(script);
    Tour::wait(2000);
    if (script == "no_such_story") {
      EXPECT_EQ(heard->ends, 0) << "the story ends only after the player has closed the message";
      Tour::tap("TRELYesPanel/lbtn_yes");
      Tour::wait(500);
    }
    EXPECT_EQ(heard->ends, 1) << script;
    EXPECT_FALSE(panel->showing()) << script;
    EXPECT_EQ(Blacker::getIns()->alpha, 0) << script;
  }
  EXPECT_TRUE(Master->history->passStory.empty());
}

TEST_F(StoryPanelTest, BrokenStoriesCallBackAsynchronously) {
  write("sys_bar_1", "{broken");
  start("sys_bar_1", false);
  // The callback must not run inside start(), before the caller has got the panel back; it comes
  // in a later frame.
  EXPECT_EQ(heard->ends, 0);
  Tour::wait(100);
  EXPECT_EQ(heard->ends, 1);
}

TEST_F(StoryPanelTest, StoriesWaitForTheMessageAboutAMissingOne) {
  write("sys_bar_2", StoryText(": 二").script.json());
  auto first = make<Heard>();
  StoryPanel::getIns()->start("no_such_story", on<&Heard::end>(first.get()));
  Tour::wait(500);
  start("sys_bar_2");
  Tour::wait(2000);
  Tour::tap("TRELYesPanel/lbtn_yes");
  Tour::wait(2000);
  EXPECT_EQ(std::pair(first->ends, heard->ends), std::pair(1, 0));
  EXPECT_EQ(page().text(), "二");
  tap();
  Tour::wait(1500);
  EXPECT_EQ(heard->ends, 1);
  EXPECT_FALSE(PopCenter::getIns()->topPanel());
}

TEST_F(StoryPanelTest, ContinuesIfAScreenClosesDuringTheEvent) {
  auto script = StoryText("event shop {\"team\": \"a\"}\nwait program\n: 再见").script;
  // Puts a line break and a space before the JSON of the event. No step below calls
  // continuePlay(), so the story has to get past "wait program" by itself.
  script["exps"].list()[2]["para"].set("eventData", "\n {\"action\": \"shop\", \"para\": {}}");
  write("sys_bar_1", script.json());
  start("sys_bar_1");
  Tour::wait(500);
  EXPECT_EQ(page().text(), "再见");
}

TEST_F(StoryPanelTest, StoriesFollowOneThatWaitsForAScreen) {
  write("sys_bar_1", StoryText("@ transparent\nwait program\n: 一\nevent true").script.json());
  write("sys_bar_2", StoryText("@ transparent\n: 二").script.json());
  for (bool blackShow : {true, false}) {
    auto first = make<Heard>(), second = make<Heard>();
    auto panel = StoryPanel::getIns();
    panel->start("sys_bar_1", on<&Heard::end>(first.get()),
                 {.blackShow = blackShow, .answered = on<&Heard::answer>(first.get())});
    Tour::wait(200);
    // The first story is still at "wait program", so this one has to queue; continuePlay() then
    // lets the first go on.
    StoryPanel::getIns()->start("sys_bar_2", on<&Heard::end>(second.get()));
    panel->continuePlay();
    Tour::wait(500);
    EXPECT_EQ(page().text(), "一");
    tap();
    Tour::wait(100);
    EXPECT_EQ(first->ends, 1);
    EXPECT_EQ(first->events, "true ");
    // In place, the finished first story keeps the panel until endOut(), and only then can the
    // second begin.
    if (!blackShow) panel->endOut();
    Tour::wait(500);
    EXPECT_EQ(page().text(), "二");
    EXPECT_EQ(second->ends, 0);
    tap();
    Tour::wait(100);
    EXPECT_EQ(second->ends, 1);
    EXPECT_FALSE(PopCenter::getIns()->topPanel());
  }
}

TEST_F(StoryPanelTest, SkippingTheLastPageEndsOnlyThatStory) {
  MobiTools::platformsString = Platform::ANDORID;  // on phones the page gets the tap before the button
  write("sys_bar_1", StoryText(": 一").script.json());
  write("sys_bar_2", StoryText(": 二").script.json());
  write("sys_help_pve", StoryText(": 三").script.json());
  // Runs as the end callback of the first story, so both stories are started in the middle of its
  // skipping and must play one after the other. The first end isn't counted, which leaves 2 in
  // `heard`.
  auto startMore = [this] {
    start("sys_bar_2");
    start("sys_help_pve");
  };
  StoryPanel::getIns()->start("sys_bar_1", on(heard.get(), startMore));
  Tour::wait(500);
  Tour::tap("btn_skip");
  for (auto text : {"二", "三"}) {
    Tour::wait(500);
    EXPECT_EQ(page().text(), text);
    tap();
  }
  EXPECT_EQ(heard->ends, 2);
}

TEST_F(StoryPanelTest, DelayedInPlaceStoriesReportAnswersAndEnd) {
  write("sys_bar_1", StoryText(": 一").script.json());
  write("sys_bar_2", StoryText(": 二\nevent buy").script.json());
  auto second = make<Heard>();
  start("sys_bar_1");
  Tour::wait(200);
  StoryPanel::getIns()->startWithoutFades("sys_bar_2", on<&Heard::end>(second.get()),
                                          {.answered = on<&Heard::answer>(second.get())});
  tap();
  Tour::wait(500);
  EXPECT_EQ(page().text(), "二");
  tap();
  Tour::wait(100);
  // The second story was started while the first was open, yet its answer must reach only its own
  // listener.
  EXPECT_EQ(heard->events, "");
  EXPECT_EQ(second->events, "buy ");
  EXPECT_EQ(second->ends, 1);
  EXPECT_FALSE(PopCenter::getIns()->topPanel());
}

TEST_F(StoryPanelTest, StoriesReplaceOneThatIsFadingIn) {
  for (std::string next : {"bond_3013010_1_0", "sys_bar_2"}) {  // the second is shown over the current screen
    write(next, StoryText(": 二\nevent true").script.json());
    for (bool blackShow : {true, false}) {
      SCOPED_TRACE(next + (blackShow ? "" : " in place"));
      auto first = make<Heard>();
      heard = make<Heard>();
      StoryPanel::getIns()->start("sys_guide_1", on<&Heard::end>(first.get()));
      // After 200 ms the first story is still fading in. The next one replaces it instead of
      // queueing, so the first never reports an end.
      Tour::wait(200);
      auto panel = start(next, blackShow);
      Tour::wait(2000);
      EXPECT_EQ(page().text(), "二");
      EXPECT_EQ(Blacker::getIns()->alpha, 0);
      tap();
      Tour::wait(1500);
      EXPECT_EQ(heard->events, "true ");
      EXPECT_EQ(heard->ends, 1);
      EXPECT_EQ(first->ends, 0);
      if (!blackShow) panel->endOut();
    }
  }
}

TEST_F(StoryPanelTest, BackgroundMusicContinuesHoweverAStoryEnds) {
  SoundCenter::getIns()->bgmPlay(GameSound::bgm_farm);
  Tour::wait(1000);
  // This script has no page to tap, so it ends by itself, and the farm music must be playing again
  // after endOut().
  write("sys_bar_1", R"({"exps": [{"key": "localBgm", "para": {"val": 2}}]})");
  auto panel = start("sys_bar_1", false);
  Tour::wait(100);
  panel->endOut();
  Tour::wait(1500);
  EXPECT_EQ(heard->ends, 1);
  EXPECT_TRUE(SoundCenter::getIns()->bgmIsPlaying());

  start("sys_guide_1", false);
  Tour::wait(200);
  SoundCenter::getIns()->pause();
  Tour::wait(1000);
  SoundCenter::getIns()->resume();
  Tour::wait(1000);
  EXPECT_FALSE(SoundCenter::getIns()->bgmIsPlaying())
      << "the music stays off, because the app was paused while it faded out";
}

TEST_F(StoryPanelTest, TapsOnAMessageDontAdvanceTheStory) {
  write("sys_bar_1", StoryText(": 一\n: 二").script.json());
  FenLore::para("textDelay", 0);
  start("sys_bar_1", false);
  Tour::wait(1000);
  Alert::yes("题", "文");
  Tour::wait(500);
  // Neither this key nor the tap on the button may turn the page under the message; a tap after it
  // has closed does.
  Tour::key(Keys::SPACE);
  Tour::tap("TRELYesPanel/lbtn_yes");
  Tour::wait(1000);
  EXPECT_EQ(page().text(), "一");
  tap();
  Tour::wait(500);
  EXPECT_EQ(page().text(), "二");
}

TEST_F(StoryPanelTest, BattleStoriesCloseAutomaticallyAndAreNotRecorded) {
  Hooks::install();
  showBattleStory("sys_help_boss", on<&Heard::end>(heard.get()));
  Tour::wait(500);
  EXPECT_EQ(heard->ends, 0);
  Tour::tap("btn_skip");
  EXPECT_EQ(heard->ends, 1);
  EXPECT_FALSE(PopCenter::getIns()->topPanel());
  EXPECT_TRUE(Master->history->passStory.empty());
}
