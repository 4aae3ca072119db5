// For writers: ./play story NAME plays one script over the farm's picture, and again when it has ended.
#include "framework/display/app_layer.h"
#include "framework/drivers/caller.h"
#include "framework/frames/net_img.h"
#include "framework/vu_event.h"
#include "gallery/scenes.h"
#include "runtime/core/log.h"
#include "story/fen_lore.h"
#include "story/story_panel.h"
#include "ui/resources/loader_center.h"
#include "ui/start_up.h"

namespace {
constexpr int PAUSE = 1000;  // ms between two rounds

void playStory();
void playAgain() { Caller::delayCall(on<&playStory>(), PAUSE); }

void answerStory(VuEvent& event) {  // no screen opens here, so the script needn't wait for one
  logLine("【story】 event", event.data.text());
  StoryPanel::getIns()->continuePlay();
}

void playStory() {
  StoryPanel::getIns()->addEventListener(VuEvent::FEN_EVENT, on<&answerStory>());
  StoryPanel::getIns()->start(sceneDetail().empty() ? "sys_guide_1" : sceneDetail(), on<&playAgain>());
}

void openStory() {
  startUserInterface();
  GameSound::startup();
  AppLayer::app()->LAYER_BG->addChild(make<NetImg>("data/img/bg/bg_farm.jpg"));
  FenLore::para("myName", "小满");
  FenLore::para("farmName", "橡果");
  FenLore::para("monName", "叶耳");
  LoaderCenter::getIns()->loadTeam("secondload", on<&playStory>());
}

const bool storyKnown = addScene("story", openStory);
}  // namespace
