// For writers: `./play story NAME` repeats a story in front of the farm's background.
#include <iostream>

#include "framework/display/app_layer.h"
#include "framework/drivers/caller.h"
#include "framework/frames/net_img.h"
#include "gallery/gallery.h"
#include "gallery/scenes.h"
#include "game/tables/monster_row.h"
#include "game/tables/table.h"
#include "story/fen_lore.h"
#include "story/story_panel.h"

namespace {
constexpr int PAUSE = 1000;  // ms before the story is repeated

void playStory();
void playAgain() { Caller::delayCall(on<&playStory>(), PAUSE); }

// Prints the event for the writer. In the log, it would count as an error. The story continues at once, because no
// screen opens here.
void answerStory(const std::string& event) {
  std::cout << "event " << event << std::endl;
  StoryPanel::getIns()->continuePlay();
}

void playStory() {
  StoryPanel::getIns()->start(sceneDetail().empty() ? "sys_guide_1" : sceneDetail(), on<&playAgain>(),
                              {.answered = on<&answerStory>()});
}

// Returns the name of the monster that speaks. The story's name contains the monster's type, as in m1001010_1_1.
std::string speakerOf(const std::string& story) {
  auto type = story.substr(std::min(story.find_first_of("0123456789"), story.size()), 7);
  auto row = Table::monster_info.find(type);
  return row ? row->name : "叶耳";
}

void beginStory() {
  AppLayer::app()->LAYER_BG->addChild(make<NetImg>("data/img/bg/bg_farm.jpg"));
  FenLore::para("myName", "小满");
  FenLore::para("farmName", "橡果");
  FenLore::para("monName", speakerOf(sceneDetail()));
  playStory();
}

void openStory() { startWithTables(on<&beginStory>()); }

const bool storyKnown = addScene("story", openStory);
}  // namespace
