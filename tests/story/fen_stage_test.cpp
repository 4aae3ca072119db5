#include "runtime/display/bitmap_view.h"
#include "stories.h"
#include "story/fen_img_layer.h"
#include "story/fen_sound_channel.h"
#include "story/story_text.h"
#include "ui/sound/sound_center.h"

struct FenStageTest : Stories {
  // Commands as "KEY {para}".
  void run(std::initializer_list<std::string> commands) {
    Value::List exps;
    for (auto& one : commands) {
      auto blank = one.find(' ');
      exps.push_back(Value::object({{"key", one.substr(0, blank)}, {"para", Value::parse(one.substr(blank))}}));
    }
    run(exps);
  }
  void run(const Value::List& exps) {
    stage->addChild(FenLore::getIns()->stage);
    storyStage().addEventListener(Event::COMPLETE, on<&Heard::end>(heard.get()));
    storyStage().addEventListener("e", on<&Heard::event>(heard.get()));
    storyStage().start(exps);
  }
  static std::string mark(const std::string& name) { return R"(event {"event":"e","eventData":")" + name + "\"}"; }
  static std::string text(const std::string& line) { return R"(text {"text":")" + line + "\"}"; }
  void loadFirstStory() {
    auto ready = make<Heard>();
    FenLore::getIns()->prepareScript("sys_guide_1", on<&Heard::end>(ready.get()));
    EXPECT_THROW(FenLore::getIns()->startScript(), std::logic_error);
    Tour::wait(500);
    FenLore::getIns()->prepareScript("sys_guide_1", on<&Heard::end>(ready.get()));
    ASSERT_EQ(ready->ends, 2) << "the second time inside the call";
  }
};

TEST_F(FenStageTest, JumpsLeadToTheLastTagOrNowhere) {
  run({R"(jump {"tag":"a"})", R"(tag {"tag":"a"})", mark("early"), R"(tag {"tag":"a"})", R"(jump {"tag":"none"})",
       "dance {}", "wait {}", R"(option {"options":[]})", R"(playSound {"channel":"bgm"})",
       R"(setLayer {"layer":"none"})", mark("late"), "end {}", mark("beyond")});
  EXPECT_EQ(heard->events, "late ");
  EXPECT_EQ(heard->ends, 1);
}

TEST_F(FenStageTest, EachWaitEndsOnlyItsOwnWay) {
  run({R"(wait {"type":"click"})", mark("click"), R"(wait {"time":300})", mark("time"), R"(wait {"type":"program"})",
       mark("program")});
  Tour::key('A');
  storyStage().continuePlay();
  EXPECT_EQ(heard->events, "");
  Tour::key(Keys::SPACE);
  storyStage().continuePlay();
  tap();
  EXPECT_EQ(heard->events, "click ");
  Tour::wait(1000);
  tap();
  EXPECT_EQ(heard->events, "click time ");
  storyStage().continuePlay();
  storyStage().continuePlay();
  EXPECT_EQ(heard->events, "click time program ");
  EXPECT_EQ(heard->ends, 1);
}

TEST_F(FenStageTest, NothingRunsAfterASkip) {
  for (std::string waiting : {R"(wait {"type":"click"})", R"(wait {"time":300})", R"(wait {"type":"program"})",
                              R"(text {"text":"[show]a"})", R"(text {"text":"typed"})", R"(text {"text":"[l]"})",
                              R"(text {"text":"[wait=50]"})", R"(option {"options":[{"text":"a"}]})"}) {
    heard = make<Heard>();
    run({waiting, mark("on")});
    storyStage().skip();
    Tour::wait(500);
    Tour::tapAt({360, 990});
    storyStage().continuePlay();
    Tour::wait(1000);
    EXPECT_EQ(heard->events, "") << waiting;
    EXPECT_EQ(heard->ends, 1) << waiting;
  }
}

TEST_F(FenStageTest, TypesALineAndFormatsShareOneStack) {
  FenLore::para("textDelay", 100);
  run({text("[colorEnd]一{gn.nobody}[color=#ff0000]二三[size=40]四[colorEnd]五=六[l][cm]")});
  EXPECT_EQ(page().visibleText(), "一二");
  tap();  // doesn't hurry it unless the script says so
  EXPECT_EQ(page().visibleText(), "一二");
  Tour::wait(200);
  EXPECT_EQ(page().visibleText(), "一二三四五");
  EXPECT_EQ(page().format(0, 1).colour, page().baseFormat().colour);
  EXPECT_EQ(page().format(3, 4).size, 40);
  EXPECT_EQ(page().format(4, 5).size, page().baseFormat().size);
  EXPECT_EQ(page().format(4, 5).colour, 0xFF0000u);
  tap();
  EXPECT_EQ(page().text(), "");
  EXPECT_EQ(heard->ends, 1);
}

TEST_F(FenStageTest, NoLetterChangesItsLineWhileTheRestIsTyped) {
  std::string full = "一二三四五六七八九十一二三四五六七八九";
  run({text(full + "[wait=50]。好[l][cm]" + full + "[color=#ff0000]。[colorEnd]好[l]")});
  for (int pages = 0; pages < 2; ++pages) {
    EXPECT_EQ(page().visibleText(), "一");
    EXPECT_EQ(page().line(0).to, 18) << "the last one goes down with its full stop";
    Tour::wait(1000);
    EXPECT_EQ(page().visibleText(), full + "。好");
    tap();
  }
}

TEST_F(FenStageTest, NoPageEndsWithALonelyLetter) {
  std::string line = "一二三四五六七八九十一二三四五六七八九";
  run({text(line + "[l]十。[l][cm]" + line + "十一二三[l]")});
  EXPECT_EQ(page().line(0).to, 17) << "the last line gets two more";
  for (int taps = 0; taps < 2; ++taps) {
    Tour::wait(1000);
    tap();
  }
  EXPECT_EQ(page().line(0).to, 19) << "the next page is as wide as ever";
}

TEST_F(FenStageTest, LayersMirrorInPlaceAndHideWhenFaded) {
  loadFirstStory();
  run({R"(setLayer {"layer":"chara1","img":"chara_keeper_calm","mirrow":1,"x":10})",
       R"(moveLayer {"layer":"chara1","alpha":0,"bright":0,"transTime":200,"timeBak":500})", R"(wait {"time":900})"});
  auto layer = storyStage().getLayer("chara1");
  EXPECT_EQ(layer->img()->scaleX, -1);
  EXPECT_EQ(layer->img()->bounds(layer.get()).x, 0);
  Tour::wait(250);
  EXPECT_FALSE(layer->visible);
  EXPECT_GT(layer->colour().r, 0);
  Tour::wait(300);
  EXPECT_EQ(layer->colour().r, 0);
}

TEST_F(FenStageTest, APlatesTailLeadsOnlyToWhoIsToBeSeen) {
  loadFirstStory();
  auto says = [](const std::string& name, const std::string& layer) {
    return R"(text {"text":"[l]","charaName":")" + name + R"(","layer":")" + layer + "\"}";
  };
  run({says("host", "chara3"), says("{gn.myName}", "chara3"),
       R"(setLayer {"layer":"chara1","img":"chara_keeper_calm","alpha":0})",
       R"(moveLayer {"layer":"chara1","alpha":1,"transTime":250})", says("{gn.myName}", "chara1"),
       says("host", "chara3"), R"(setLayer {"layer":"chara3","img":"chara_keeper_calm"})",
       R"(moveLayer {"layer":"chara1","alpha":0,"transTime":250})", says("{gn.myName}", "chara1")});
  std::vector<int> frames;
  for (; heard->ends == 0; tap()) frames.push_back(storyStage().dialog->ui->ui_name->mc_bg->currentFrame());
  EXPECT_EQ(frames, (std::vector{1, 2, 1, 2, 2}));
}

TEST_F(FenStageTest, WhoLeavesTakesTheNameAlong) {
  loadFirstStory();
  run(StoryText("left keeper_calm\n小满: 走了。\nout right\nwait 500\nout left\nwait 500").script["exps"].list());
  auto& plate = *storyStage().dialog->ui->ui_name;
  Tour::wait(1000);
  tap();
  Tour::wait(100);
  EXPECT_TRUE(plate.visible) << "somebody else has left";
  Tour::wait(500);
  EXPECT_FALSE(plate.visible);
  EXPECT_EQ(heard->ends, 0);
}

TEST_F(FenStageTest, AFigureThatChangesWhileItShakesKeepsItsPlace) {
  run({R"(shake {"layer":"chara1","x":20,"d":0.9})", R"(wait {"time":100})", R"(setLayer {"layer":"chara1","x":28})",
       R"(wait {"time":3000})"});
  Tour::wait(2000);
  EXPECT_EQ(storyStage().getLayer("chara1")->x, 28);
}

TEST_F(FenStageTest, MusicThatPlaysOnlyFadesAndFollowsThePlayersSwitch) {
  loadFirstStory();
  std::string play = R"(playSound {"channel":"bgm","snd":"bgm_theme","loop":true,"transTime":200,"volume":)";
  run({play + "1}", R"(wait {"time":100})", play + "0.5}", R"(wait {"type":"click"})"});
  auto sound = storyStage().getChannel("bgm")->sound();
  Tour::wait(400);
  EXPECT_EQ(sound->status, VuSound::PLAYING);
  EXPECT_EQ(sound->volume(), 0.5);
  tap();
  EXPECT_EQ(sound->status, VuSound::STOPPED);

  SoundCenter::getIns()->setBgmEnable(false);
  run({play + "1}", R"(wait {"type":"click"})"});
  EXPECT_EQ(storyStage().getChannel("bgm")->sound()->volume(), 0);
}
