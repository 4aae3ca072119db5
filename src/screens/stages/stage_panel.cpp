/*
 * Shows one stage and leads on from it to a battle or to the next stage. init() draws the stage
 * and selects level 1. The start button, or a tap on the selected level, hands the stage to
 * StageStartPanel, which calls update() at the end. The button for the next stage changes curstage
 * and opens this same panel again, so that init() does the rest. A stage that has closed sends the
 * keeper to the map instead.
 */
#include "screens/stages/stage_panel.h"

#include "framework/display/stage_locator.h"
#include "framework/drivers/scope.h"
#include "game/centers/farm/team_center.h"
#include "game/centers/quests/task_center.h"
#include "game/centers/session/game.h"
#include "game/centers/session/guide_center.h"
#include "game/model/game_math.h"
#include "game/model/game_setting.h"
#include "game/model/history_vo.h"
#include "game/model/qel_event.h"
#include "game/model/stage_vo.h"
#include "game/model/task_vo.h"
#include "game/tables/named_rows.h"
#include "runtime/time/tween.h"
#include "screens/shared/menu/main_menu.h"
#include "screens/shared/places/task_start_panel.h"
#include "screens/shared/tutorial/tutorial.h"
#include "screens/stages/stage_panel_ui.h"
#include "screens/stages/stage_start_panel.h"
#include "screens/stages/table_drop.h"
#include "screens/stages/wild_panel.h"
#include "ui/controls/vu_loop_mc.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

static constexpr int NEXT_PAUSE = 380;  // ms from the tap on the button for the next stage until that stage shows

void StagePanel::created() {
  VenuePanel::created();
  ui_ = make<StagePanelUI>("ui.StagePanelUI");
  addScenery(ui_, ui_->ui_bottom, ui_->btn_close);
  auto& bar = *ui_->ui_bottom;
  for (auto& node : std::vector<Ref<Node>>{ui_->ui_center, ui_->btn_close}) keepToBottom(node);
  for (auto& node : std::vector<Ref<Node>>{ui_->btn_next, bar.btn_zhanzheng, bar.mc_tipTeam}) keepToCorner(node);
  ui_->btn_close->sound_click = closeSound;
  ui_->btn_next->onClick(on<&StagePanel::nextHandler>(this));
  bar.btn_start->onClick(on<&StagePanel::start>(this));
  bar.btn_zhanzheng->onClick(on<&StagePanel::zhanzhengHandler>(this));
  // The handlers get 1, 2 and 3, since the counter is raised before it is bound.
  for (int level = 0; auto& button : ui_->ui_center->levelButtons)
    button->onClick(on<&StagePanel::levelHandler>(this, ++level));
}

void StagePanel::init() {
  for (auto& child : children()) child->alpha = 1;  // shows the children again if nextHandler() has faded them out
  // Comes before the drawing, because a closed stage has already led back to the map here.
  if (!dayChangeCheck()) return;
  update();
  selectLevel(1);
  auto& bar = *ui_->ui_bottom;
  if (!enter(MenuLayout::STAGE, curstage->place(), {ui_->btn_close, ui_->btn_next, bar.btn_zhanzheng, bar.mc_tipTeam}))
    return;
  whileShown(QELEvent::DAY_CHANGE, on<&StagePanel::dayChangeCheck>(this));
  whileShown(QELEvent::TASK_CHANGE, on<&StagePanel::updateNext>(this));  // a quest's step can open the next stage
  if (GameMath::ModeTrace) TableDrop::listen();
  guide();
}

void StagePanel::update() {
  // If the stage has closed during the battle, another place is open, and title() would take the signboard from it.
  if (closed_) return;
  title(*curstage);
  background(curstage->cgimg());
  updateNext();
  // In posmode() the screen offers no levels, so the path and the bar are hidden and left
  // unfilled.
  ui_->ui_center->visible = !curstage->posmode();
  ui_->ui_bottom->open(!curstage->posmode());
  if (!curstage->posmode()) ui_->ui_center->show(*curstage);
}

void StagePanel::updateNext() {
  auto next = curstage->linkNext();
  // Clears the tint of an earlier call. This method runs again after battles and on TASK_CHANGE,
  // when the next stage may have a star or be hidden.
  tween(ui_->btn_next, 0, {To::noColour()});
  ui_->btn_next->visible = next && next->getShow();
  if (ui_->btn_next->visible && next->getStar() == 0)
    tween(ui_->btn_next, 0.4, {To::tint(0xFFFF00, 0.4)}, {.repeat = 5, .yoyo = true});
}

void StagePanel::selectLevel(int level) {
  curlevel = level;
  ui_->ui_center->select(level);
  if (!curstage->posmode()) ui_->ui_bottom->show(*curstage, level);
}

// As init() selects level 1, a single tap starts level 1, while level 3 needs two: one to select
// it and one to start it.
void StagePanel::levelHandler(int level) { level == curlevel ? start() : selectLevel(level); }

void StagePanel::start() {
  if (StageStartPanel::checkStage(*curstage, curlevel))
    StageStartPanel::getIns()->start(curstage, curlevel, refTo(this), on<&StagePanel::update>(this));
}

void StagePanel::nextHandler() {
  // A second tap during the pause would move curstage on by two stages.
  tappable(false);
  for (auto& child : children())
    if (child != MainMenu::getIns()) tween(child, GameSetting::PanelTransTime, {To::alpha(0)});
  scope().after(NEXT_PAUSE, on<&StagePanel::showNext>(this));
}

// With the screen's edge at 0, a picture at x = -30 gives a slide of 30, one at -60 reaches the
// limit of 40, and one at 10 gives 0.
void StagePanel::showNext() {
  // The slide is limited to the part of the picture beyond the screen's edge. Otherwise a black strip would show there.
  double slide = std::clamp(StageLocator::stageLeft() - backdrop_->children().front()->x, 0.0, 40.0);
  // Relies on updateNext(), which hides the button if linkNext() is null.
  curstage = curstage->linkNext();
  goTo(refTo(this));
  // Because of `from`, these are the starting values: the picture begins enlarged and shifted,
  // then settles.
  tween(backdrop_, 0.4, {To::scaleX(1.08), To::x(slide)}, {.from = true});
}

void StagePanel::goBack() { goTo(WildPanel::getIns()); }

bool StagePanel::dayChangeCheck() {
  if (curstage->getShow()) return true;
  Alert::showMsg(lang("被赶了出来。"));
  goBack();
  return false;
}

void StagePanel::guide() {
  if (Tutorial::guide(*this).empty() && !Master->history->passTask.contains(GQuest::EXAM)) teachHardMode();
  auto tutorial = GuideCenter::getIns();
  auto comfort = TaskCenter::getIns()->getLocalTaskByTypeId(GQuest::FIRST_LOSS);
  // This quest starts here once: FIRST_FAIL must be finished, and fin(FIRST_FAIL2) below keeps
  // later openings from starting it again.
  if (!comfort || !tutorial->checkFin(GSub::FIRST_FAIL) || tutorial->checkFin(GSub::FIRST_FAIL2)) return;
  TaskStartPanel::getIns()->start(comfort, nullptr, true);
  tutorial->fin(GSub::FIRST_FAIL2);
}

void StagePanel::teachHardMode() {
  auto quest = curstage->id == "0115"_stage ? TaskCenter::getIns()->getProcessTask(GQuest::EXAM) : nullptr;
  if (quest && quest->step == 1) TaskStartPanel::getIns()->start(quest, refTo(this));
  // Index 1 is the button of level 2.
  if (quest && quest->step == 2 && GuideCenter::getIns()->firstTime(GSub::HARD_MODE))
    Tutorial::point(*this, ui_->ui_center->levelButtons[1], "ui.guideicon_tansuo2");
  // The insert stands last in the condition, so a keeper is marked only when the hint is about to
  // show. For an id that is already in the set, `second` is false.
  if (curstage->id == "0103"_stage && TeamCenter::getIns()->checkTeamHasEmpty() &&
      guideTeamOnce_.insert(Master->id).second)
    Tutorial::point(*this, ui_->ui_bottom->btn_zhanzheng, "ui.guideicon_teamGuide1");
}
