/*
 * Plays short scripts on the story stage and checks what the player would see, hear and be able to
 * do. run turns commands into expressions, attaches the listener and starts the stage. Commands
 * made by mark send an event that the listener records, so its string shows which commands were
 * reached and in what order. The tests move time on with Tour::wait, act through taps, keys and
 * continuePlay, and then look at layers, page text and sounds.
 */
#include "framework/frames/ff.h"
#include "runtime/display/art.h"
#include "runtime/display/bitmap_view.h"
#include "runtime/display/clip.h"
#include "stories.h"
#include "story/fen_img_layer.h"
#include "story/fen_sound_channel.h"
#include "support/log_lines.h"
#include "ui/sound/sound_center.h"
#include "workshop/story_text.h"

struct FenStageTest : Stories {
  // Runs commands, each written as "KEY {para}".
  void run(std::initializer_list<std::string> commands) {
    Value::List exps;
    for (auto& one : commands) {
      // The blank stays in front of the JSON, where the parser may skip it. A command without
      // parameters still needs its " {}", because substr throws if no blank is found.
      auto blank = one.find(' ');
      exps.push_back(Value::object({{"key", one.substr(0, blank)}, {"para", Value::parse(one.substr(blank))}}));
    }
    run(exps);
  }
  void run(const Value::List& exps) {
    stage->addChild(FenLore::getIns()->stage);
    // The listeners must be there before start: a story that never waits runs to its end inside
    // that call.
    storyStage().addEventListener(Event::COMPLETE, on<&Heard::end>(heard.get()));
    storyStage().addEventListener("e", on<&Heard::event>(heard.get()));
    storyStage().start(exps);
  }
  static std::string mark(const std::string& name) { return R"(event {"event":"e","eventData":")" + name + "\"}"; }
  static std::string text(const std::string& line) { return R"(text {"text":")" + line + "\"}"; }
  // Only the first request has to load anything, so startScript throws right after it. A failed
  // ASSERT leaves just this function, and the calling test goes on.
  void loadFirstStory() {
    auto ready = make<Heard>();
    FenLore::getIns()->prepareScript("sys_guide_1", on<&Heard::end>(ready.get()));
    EXPECT_THROW(FenLore::getIns()->startScript(), std::logic_error);
    Tour::wait(500);
    FenLore::getIns()->prepareScript("sys_guide_1", on<&Heard::end>(ready.get()));
    ASSERT_EQ(ready->ends, 2) << "a script that is already loaded is reported inside the call";
  }
};

TEST_F(FenStageTest, JumpsUseTheLastMatchingTagOrDoNothing) {
  // The first jump lands on the second tag "a", so "early" is passed over. The jump to a missing
  // tag, the unknown command and those with missing or useless parameters don't hold the story up,
  // and "end" stops it before "beyond".
  run({R"(jump {"tag":"a"})", R"(tag {"tag":"a"})", mark("early"), R"(tag {"tag":"a"})", R"(jump {"tag":"none"})",
       "dance {}", "wait {}", R"(option {"options":[]})", R"(playSound {"channel":"bgm"})",
       R"(setLayer {"layer":"none"})", mark("late"), "end {}", mark("beyond")});
  EXPECT_EQ(heard->events, "late ");
  EXPECT_EQ(heard->ends, 1);
}

TEST_F(FenStageTest, StoriesWithEndlessJumpsStillEnd) {
  LogLines log;
  // The two tags lead to each other without any wait, so the loop would never leave start. It is
  // cut off after the second "round" and before a third.
  run({R"(tag {"tag":"a"})", mark("round"), R"(jump {"tag":"b"})", R"(tag {"tag":"b"})", R"(jump {"tag":"a"})"});
  EXPECT_EQ(heard->events, "round round ");
  EXPECT_EQ(heard->ends, 1);
  EXPECT_TRUE(log.contains("jump for ever"));
}

TEST_F(FenStageTest, FastTappingDoesntPickANewAnswer) {
  run({"option {\"options\":[{\"text\":\"好\",\"tag\":\"a\"}]}", mark("picked")});
  Tour::wait(50);
  Rect area = Tour::find("FenOptionItemUI")->bounds(stage.get());
  Point answer{area.x + area.width / 2, area.y + area.height / 2};
  // Six taps with 250 ms after each cover about 1.5 seconds, in which none may pick the answer.
  for (int taps = 0; taps < 6; ++taps) Tour::tapAt(answer), Tour::wait(250);
  EXPECT_EQ(heard->events, "");
  for (int taps = 0; taps < 6; ++taps) Tour::tapAt(answer), Tour::wait(250);
  EXPECT_EQ(heard->events, "picked ") << "the player sees the answers by now, so his taps are meant for them";
}

TEST_F(FenStageTest, EachWaitEndsOnlyByItsOwnTrigger) {
  run({R"(wait {"type":"click"})", mark("click"), R"(wait {"time":300})", mark("time"), R"(wait {"type":"program"})",
       mark("program")});
  // Neither another key nor continuePlay may end a wait for a click.
  Tour::key('A');
  storyStage().continuePlay();
  EXPECT_EQ(heard->events, "");
  // These three inputs may end the click wait but not the timed one after it, which needs its 300
  // ms.
  Tour::key(Keys::SPACE);
  storyStage().continuePlay();
  tap();
  EXPECT_EQ(heard->events, "click ");
  Tour::wait(1000);
  tap();
  EXPECT_EQ(heard->events, "click time ");
  // The first call ends the last wait and with it the story; the second finds nothing to continue
  // and mustn't report another end.
  storyStage().continuePlay();
  storyStage().continuePlay();
  EXPECT_EQ(heard->events, "click time program ");
  EXPECT_EQ(heard->ends, 1);
}

TEST_F(FenStageTest, NothingRunsAfterASkip) {
  for (std::string waiting : {R"(wait {"type":"click"})", R"(wait {"time":300})", R"(wait {"type":"program"})",
                              R"(text {"text":"[show]a"})", R"(text {"text":"typed"})", R"(text {"text":"[l]"})",
                              R"(text {"text":"[wait=50]"})", R"(option {"options":[{"text":"a"}]})"}) {
    // A new listener for each case, so that ends counts this story alone.
    heard = make<Heard>();
    run({waiting, mark("on")});
    storyStage().skip();
    Tour::wait(500);
    // A tap, continuePlay and the passing of time could each wake one of the waits above. The
    // single end must be the one from the skip.
    Tour::tapAt({360, 990});
    storyStage().continuePlay();
    Tour::wait(1000);
    EXPECT_EQ(heard->events, "") << waiting;
    EXPECT_EQ(heard->ends, 1) << waiting;
  }
}

TEST_F(FenStageTest, TypesTextAndAppliesNestedFormats) {
  FenLore::para("textDelay", 100);
  run({text("[colorEnd]一{gn.nobody}[color=#ff0000]二三[size=40]四[colorEnd]五=六[l][cm]")});
  EXPECT_EQ(page().visibleText(), "一二");
  tap();  // speeds up the typing only if the script allows that
  EXPECT_EQ(page().visibleText(), "一二");
  Tour::wait(200);
  EXPECT_EQ(page().visibleText(), "一二三四五");
  // The leading [colorEnd] had nothing to close, and red starts only at the second character.
  EXPECT_EQ(page().format(0, 1).colour, page().baseFormat().colour);
  EXPECT_EQ(page().format(3, 4).size, 40);
  // [colorEnd] closes the format opened last, whatever its kind: here the size, not the colour.
  // The fifth character is therefore back at the base size but still red.
  EXPECT_EQ(page().format(4, 5).size, page().baseFormat().size);
  EXPECT_EQ(page().format(4, 5).colour, 0xFF0000u);
  // The tap releases [l], and [cm] then clears the page.
  tap();
  EXPECT_EQ(page().text(), "");
  EXPECT_EQ(heard->ends, 1);
}

TEST_F(FenStageTest, LettersKeepTheirLineWhileTheRestIsTyped) {
  // These are 19 characters. The full stop after them can't begin a line, so the 19th goes down
  // with it and 18 remain.
  std::string full = "一二三四五六七八九十一二三四五六七八九";
  // A pause comes before the full stop on the first page and a colour change on the second;
  // neither may hide it from the line breaking.
  run({text(full + "[wait=50]。好[l][cm]" + full + "[color=#ff0000]。[colorEnd]好[l]")});
  for (int pages = 0; pages < 2; ++pages) {
    EXPECT_EQ(page().visibleText(), "一");
    EXPECT_EQ(page().line(0).to, 18) << "the last character moves to the next line together with its full stop";
    Tour::wait(1000);
    EXPECT_EQ(page().visibleText(), full + "。好");
    tap();
  }
}

TEST_F(FenStageTest, LayersMirrorInPlaceAndHideWhenFaded) {
  loadFirstStory();
  run({R"(setLayer {"layer":"chara1","img":"chara_keeper_calm","mirrow":1,"x":10})",
       R"(moveLayer {"layer":"chara1","alpha":0,"bright":0,"transTime":200,"timeBak":500})", R"(wait {"time":900})"});
  auto layer = storyStage().getLayer("chara1")->content;
  EXPECT_EQ(storyStage().getLayer("chara1")->img()->scaleX, -1);
  // A negative scaleX flips the picture to the left of its origin, so it must be shifted by its
  // width to stay in place.
  EXPECT_EQ(storyStage().getLayer("chara1")->img()->bounds(layer.get()).x, 0);
  Tour::wait(250);
  // The fade takes transTime, 200 ms, but the darkening takes timeBak, 500 ms. After 250 ms the
  // layer is hidden and not yet black; after 550 ms it is black as well.
  EXPECT_FALSE(layer->visible);
  EXPECT_GT(layer->colour().r, 0);
  Tour::wait(300);
  EXPECT_EQ(layer->colour().r, 0);
}

TEST_F(FenStageTest, NameDisappearsWhenItsCharacterLeaves) {
  loadFirstStory();
  run(StoryText("left keeper_calm\n小满: 走了。\nout right\nwait 500\nout left\nwait 500").script["exps"].list());
  auto& plate = *storyStage().dialog->ui->ui_name;
  Tour::wait(1000);
  // The tap closes the line of text. "out right" follows at once and "out left" 500 ms later, so
  // the checks at 100 and 600 ms fall on either side of it.
  tap();
  Tour::wait(100);
  EXPECT_TRUE(plate.visible) << "another figure has left, so the name stays";
  Tour::wait(500);
  EXPECT_FALSE(plate.visible);
  // The last wait is still running, so the name went because of the figure and not because the
  // story ended.
  EXPECT_EQ(heard->ends, 0);
}

TEST_F(FenStageTest, BackgroundMovesUpBehindTheTextBoxAndBack) {
  loadFirstStory();
  run(StoryText("bg bg_city_1\nraise bg 230 100\nwait 400\nraise bg 0 100\nwait 400").script["exps"].list());
  auto& ground = *storyStage().getLayer("bg")->content;
  // Read before the raise takes effect. Heights are relative to this: 230 gives rest - 230, and 0
  // leads back to rest.
  double rest = ground.y;
  Tour::wait(100);
  EXPECT_EQ(ground.y, rest) << "the background waits until the text box covers its lower edge";
  Tour::wait(400);
  EXPECT_EQ(ground.y, rest - 230);
  Tour::wait(400);
  EXPECT_EQ(ground.y, rest);
}

TEST_F(FenStageTest, DimmedCharactersStayDimmedWithANewExpression) {
  loadFirstStory();
  run(StoryText("left keeper_calm\ndim left\nwait 500\nleft keeper_happy\nwait 500").script["exps"].list());
  // Long enough to get past the first wait and into the second, when the new expression is shown.
  Tour::wait(700);
  EXPECT_LT(storyStage().getLayer("chara1")->content->colour().r, 1);
}

TEST_F(FenStageTest, LayersAreResetForEachStory) {
  auto& root = *storyStage().getLayer("_root");
  // A copy of the order, for comparison after "top" has moved a layer.
  auto order = root.content->children();
  for (std::string changed : {R"(flash {"layer":"_root","color":"ff0000","time":5000})",
                              R"(moveLayer {"layer":"_root","x":50,"alpha":0,"bright":0,"scaleX":2,"transTime":100})",
                              R"(top {"layer":"bg"})", R"(shake {"layer":"_root","x":20,"d":0.99})"}) {
    run({changed, R"(wait {"time":5000})"});
    // The skip comes while the effects are under way or, like the 100 ms movement, just completed.
    Tour::wait(400);
    storyStage().skip();
    // The click wait keeps the second story open, so the checks see the state it starts with.
    run({R"(wait {"type":"click"})"});
    EXPECT_EQ(root.colour(), ColourTransform()) << changed;
    EXPECT_EQ(root.content->colour(), ColourTransform()) << changed;
    EXPECT_TRUE(root.content->visible && root.content->alpha == 1) << changed;
    EXPECT_EQ(root.x + root.content->x, 0) << changed;
    EXPECT_EQ(root.content->scaleX, 1) << changed;
    EXPECT_EQ(root.content->children(), order) << changed;
  }
}

TEST_F(FenStageTest, LayerEffectsAndMovementsDontInterfere) {
  auto& layer = *storyStage().getLayer("chara1");
  std::string shake = R"(shake {"layer":"chara1","x":20,"y":9,"d":0.9})";
  std::string move = R"(moveLayer {"layer":"chara1","x":100,"y":300,"bright":0.5,"transTime":500})";
  std::string flash = R"(flash {"layer":"chara1","color":"ffffff","time":200})";
  // The third command starts 100 ms after the other two, while they are still at work.
  for (auto commands : {std::vector{shake, move, flash}, {move, flash, shake}, {flash, move, shake}}) {
    run({commands[0], commands[1], R"(wait {"time":100})", commands[2], R"(wait {"type":"click"})"});
    Tour::wait(200);
    // Shakes and flashes act on the layer itself and movements on its content. That is why they
    // can overlap, and why the layer must return to zero while the content keeps its new place and
    // brightness.
    EXPECT_NE(layer.x, 0);
    Tour::wait(3000);
    EXPECT_TRUE(layer.x == 0 && layer.y == 0 && layer.colour() == ColourTransform());
    EXPECT_TRUE(layer.content->x == 100 && layer.content->y == 300);
    EXPECT_EQ(layer.content->colour(), ColourTransform::brightness(0.5));
  }
  run({R"(setLayer {"layer":"chara1","bright":0.5})", R"(moveLayer {"layer":"chara1","alpha":0.2,"transTime":50})",
       R"(wait {"type":"click"})"});
  Tour::wait(200);
  EXPECT_EQ(layer.content->colour().r, 0.5) << "properties that the command doesn't mention don't change";
}

TEST_F(FenStageTest, TextsOfAnyLengthFitTheTextBox) {
  FenLore::para("textDelay", 0);
  std::string line = "一二三四五六七八九十一二三四五六七八九";
  // Three ways to fill the box: 96 characters in one go, six lines broken by [r], and two texts
  // with a tap between them.
  for (auto commands : {std::vector{text(line + line + line + line + line + "完[l]")},
                        {text("一[r]二[r]三[r]四[r]五[r]完[l]")},
                        {text(line + line + "[l]"), text(line + line + line + "完[l]")}}) {
    commands.push_back(R"(wait {"type":"click"})");
    Value::List exps;
    // "tag {}" only fills the place of the second text when there is none.
    run({commands[0], commands.size() > 2 ? commands[1] : "tag {}", R"(wait {"type":"click"})"});
    if (commands.size() > 2) tap();
    // A value of 1 means that nothing has to be scrolled: long text is scaled down instead.
    EXPECT_EQ(page().maxScrollLine(), 1);
    EXPECT_TRUE(page().visibleText().ends_with("完"));
    EXPECT_GT(page().scaleY, 0.6) << "the text isn't too small to read";
    storyStage().skip();
  }
  // The shrinking mustn't carry over from the longer texts before.
  run({text("短[l]")});
  EXPECT_EQ(page().scaleY, 1);
}

TEST_F(FenStageTest, EveryAnswerCanBeReadAndPicked) {
  std::string answers = R"({"text":"{gn.myName}，这一句比别的都长得多，一行怎么也放不下，可要看得清","tag":"0"})";
  // With the long answer in front that makes 2, 6 and 13 answers. Items count from 1 and tags from
  // 0, so for 5 the last one is item 6 with the tag "5".
  for (int more : {1, 5, 12}) {
    std::string options = answers;
    for (int i = 1; i <= more; ++i) options += R"(,{"text":"好","tag":")" + std::to_string(i) + "\"}";
    for (bool asked : {false, true}) {
      heard = make<Heard>();
      run({text(asked ? "[show]问题" : "[show]"), R"(option {"options":[)" + options + "]}",
           R"(tag {"tag":")" + std::to_string(more) + "\"}", mark("picked")});
      Tour::wait(1500);
      for (int i = 1; i <= more + 1; ++i) {
        auto answer = "FenOptionItemUI#" + std::to_string(i);
        EXPECT_TRUE(Tour::reachable(answer)) << answer << " of " << more + 1;
        EXPECT_EQ(std::dynamic_pointer_cast<FenOptionItemUI>(Tour::find(answer))->text_text->maxScrollLine(), 1);
        // When a question is shown the answers must end above it; otherwise they may use the stage
        // down to its bottom.
        double below = Tour::find(answer)->bounds(&storyStage()).bottom();
        EXPECT_LE(below, asked ? page().bounds(&storyStage()).y : FenStage::HEIGHT) << answer;
      }
      EXPECT_TRUE(Tour::text("FenOptionItemUI").starts_with("小满，"));
      Tour::tap("FenOptionItemUI#" + std::to_string(more + 1));
      Tour::wait(1500);
      EXPECT_EQ(heard->events, "picked ");
    }
  }
}

TEST_F(FenStageTest, DialogueBoxWorksWithoutSomeOfItsParts) {
  FF::hackMCApplication["ui.FenLoreDialogUI"] = [] {
    auto art = std::dynamic_pointer_cast<Clip>(Art::create("ui.FenLoreDialogUI"));
    for (auto lost : {"mc_charabg", "mc_click", "ui_option"}) art->removeChild(art->childByName(lost));
    return art;
  };
  run({text("[show]问题[l]"), R"(option {"options":[{"text":"好"}]})", mark("picked")});
  // Clears every hook, not just this one, so that later tests get the complete box.
  FF::hackMCApplication.clear();
  Tour::wait(1000);
  tap();
  Tour::wait(1000);
  Tour::tap("FenOptionItemUI");
  Tour::wait(1000);
  EXPECT_EQ(heard->events, "picked ");
}

TEST_F(FenStageTest, RepeatedMusicOnlyChangesVolumeAndRespectsSettings) {
  loadFirstStory();
  // Left open after "volume": so that each use adds its own value and the closing brace.
  std::string play = R"(playSound {"channel":"bgm","snd":"bgm_theme","loop":true,"transTime":200,"volume":)";
  run({play + "1}", R"(wait {"time":100})", play + "0.5}", R"(wait {"type":"click"})"});
  // Taken before the second playSound, which comes after 100 ms. That it still plays later, at
  // 0.5, shows that the music wasn't started anew.
  auto sound = storyStage().getChannel("bgm")->sound();
  Tour::wait(400);
  EXPECT_EQ(sound->status, VuSound::PLAYING);
  EXPECT_EQ(sound->volume(), 0.5);
  // Ends the last wait and so the story, which stops its music.
  tap();
  EXPECT_EQ(sound->status, VuSound::STOPPED);

  // With music switched off the channel still gets its sound, but at volume 0 instead of the
  // script's 1.
  SoundCenter::getIns()->setBgmEnable(false);
  run({play + "1}", R"(wait {"type":"click"})"});
  EXPECT_EQ(storyStage().getChannel("bgm")->sound()->volume(), 0);
}
