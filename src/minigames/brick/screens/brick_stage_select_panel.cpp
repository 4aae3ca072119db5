/*
 * Builds the list of all stages and starts a match with the one that is tapped. init() makes the
 * stages anew each time, so the rows show the current points and locks, and turns to the page of
 * the chosen chapter. A row passes a tap on only if its stage is open. choose() then stores the
 * stage and replaces this screen with a new match screen.
 */
#include "minigames/brick/screens/brick_stage_select_panel.h"

#include "framework/device/mobi_event.h"
#include "game/model/game_math.h"
#include "minigames/brick/brick_ground_center.h"
#include "minigames/brick/screens/brick_chapter_select_panel.h"
#include "minigames/brick/screens/brick_ground_panel.h"
#include "runtime/display/clip.h"
#include "ui/controls/vu_light_button.h"

namespace {
class BrickLevelListItem : public VuListItem {
 public:
  using VuListItem::VuListItem;
  Ref<TextField> text_level, text_point;
  Ref<Clip> mc_lock;
  FIELDS(VuListItem, text_level, text_point, mc_lock)

  void onSkinComplete() override {
    // The texts and the lock lie on top of the row, so taps on them must reach the row itself.
    childrenTakeTaps = false;
    VuLightButton::btnTouchLight().setDisplay(refTo(this));
    addEventListener(MobiEvent::CLICK(), on<&BrickLevelListItem::tapped>(this));
  }

  void onData(const Value& row) override {
    auto vo = row.as<BrickStage>();
    // ModeTrace opens locked stages too. Such a row is playable but drawn at half strength, so it
    // can still be told from an unlocked one.
    open_ = vo->unlock() || GameMath::ModeTrace;
    alpha = open_ && !vo->unlock() ? 0.5 : 1;
    mc_lock->gotoAndStop(open_ ? 1 : 2);
    // Each property is set for both cases, so nothing is left over if the row showed another stage
    // before.
    text_level->visible = text_point->visible = open_;
    text_level->text(std::to_string(vo->level));
    text_point->text(std::to_string(vo->point()));
  }

 private:
  void tapped() {
    if (open_) sendSelect();
  }
  bool open_ = false;
};
}  // namespace

void BrickStageSelectPanel::created() {
  BrickListScreen::created();
  ui->list()->itemClass<BrickLevelListItem>();
}

void BrickStageSelectPanel::init() {
  BrickListScreen::init();
  Value::List stages;
  // Stages are numbered from 1 without gaps, and the first one without monsters ends the list.
  // Stages after a gap would not appear.
  for (auto stage = make<BrickStage>(1); !stage->monsters().none(); stage = make<BrickStage>(stage->level + 1))
    stages.push_back(stage);
  ui->list()->setDatas(stages);
  ui->list()->turnPage(BrickGroundCenter::getInstance()->selectChapter->chapter);  // each page shows one chapter
}

void BrickStageSelectPanel::choose(const Value& stage) {
  // Has to be set before the match screen is made, because that screen builds its match from
  // selectStage.
  BrickGroundCenter::getInstance()->selectStage = stage.as<BrickStage>();
  goTo(make<BrickGroundPanel>());
}

void BrickStageSelectPanel::closeHandler() { goTo(BrickChapterSelectPanel::getInstance()); }
