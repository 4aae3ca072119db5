#include "autoplay/obedient_player.h"

#include <map>

#include "autoplay/tour.h"
#include "battle/screen/battle_skill_ui.h"
#include "framework/display/app_layer.h"
#include "runtime/display/bitmap_view.h"
#include "runtime/time/loop.h"
#include "story/fen_img_layer.h"
#include "story/fen_lore.h"
#include "story/fen_stage.h"
#include "ui/hints/guide_driver.h"
#include "ui/popups/pop_center.h"

namespace {
constexpr double THINKING = 350, IDLE_MS = 2800, MAX_PLAY_MS = 600'000;  // ms

// What to tap on screens that continue after a tap: the first of these nodes that can be tapped.
const std::map<std::string, std::vector<std::string>> ANSWERS = {
    {"StoryPanel", {"FenOptionItemUI#3", "FenOptionItemUI#2", "FenOptionItemUI", "FenDialog", "StoryPanel"}},
    {"TaskStartPanel", {}},
    {"RewardShowPanel", {"RewardShowPanel"}},
    {"LevelUpPanel", {"LevelUpPanel"}},
    {"NewFunctionGuidePanel", {"NewFunctionGuidePanel"}},
    {"BattleGuidePanel", {"BattleGuidePanel"}},
    {"RanEventImgPanel", {"RanEventImgPanel/btn_yes"}},
    {"BattlePanel", {"BattleStartTipUI"}},
    {"BattleOverPanel", {"BattleOverPanel/mc_continue"}},
};

void picture(const std::string& prefix, const std::string& of) {
  static int count = 0;
  static std::string last;
  if (prefix.empty() || std::exchange(last, of) == of) return;
  Tour::shot(prefix + "-" + std::to_string(1000 + ++count).substr(1) + ".png");
}

// Returns a different text for each background of a story.
std::string scene() {
  auto ground = FenLore::getIns()->stage->getLayer("bg");
  return ground && ground->img() ? std::to_string(reinterpret_cast<uintptr_t>(ground->img()->bitmap.get())) : "";
}

// Selects the fighters in turn, and casts their first skill if it is ready.
void cast(const std::string& pictures) {
  static int turn = 0;
  auto fighter = "BattleMonItem#" + std::to_string(1 + turn++ % 4);
  if (!Tour::reachable(fighter)) return;
  Tour::tap(fighter);
  auto skill = std::dynamic_pointer_cast<BattleSkillUI>(Tour::find("ui_skill1"));
  if (!skill || skill->dark || !Tour::reachable("ui_skill1")) return;
  picture(pictures, "cast");
  Tour::tap("ui_skill1");
}

bool answer(const std::string& pictures) {  // returns false if the game asks for nothing
  if (auto target = GuideDriver::getIns()->targetRect()) {
    Rect place = *target;
    Tour::wait(3 * THINKING);  // the pointer moves for a second
    picture(pictures, numberText(place.x) + numberText(place.y));
    Tour::tapAt(AppLayer::app()->toStage({place.x + place.width / 2, place.y + place.height / 2}));
    return true;
  }
  if (Tour::reachable("GachaShow")) {  // not a panel, so topPanel() doesn't return it
    picture(pictures, "GachaShow");
    Tour::tap("GachaShow");
    return true;
  }
  auto top = PopCenter::getIns()->topPanel();
  if (!top || !top->childrenTakeTaps || Tour::find("Blacker")) return true;
  auto known = ANSWERS.find(Tour::nameOf(*top));
  if (known == ANSWERS.end()) return false;
  for (auto& path : known->second)
    if (Tour::reachable(path)) {
      picture(pictures, known->first == "StoryPanel" ? scene() : known->first);
      Tour::tap(path);
      return true;
    }
  if (known->first == "BattlePanel") cast(pictures);
  return true;
}
}  // namespace

void playAlong(const std::string& pictures) {
  double began = Loop::exactMs();
  for (double asked = began; Loop::exactMs() - asked < IDLE_MS; Tour::wait(THINKING)) {
    if (answer(pictures)) asked = Loop::exactMs();
    if (asked - began > MAX_PLAY_MS) throw std::runtime_error("the game never comes to rest:\n" + Tour::tree());
  }
  picture(pictures, numberText(began));
}
