/*
 * Lets the keeper into the dungeon once the server has answered the day's check, and repeats the
 * check if the day changes during the visit. open() stores the dungeon and the way back, asks if
 * needed, and comeIn() then shows the panel. init() builds the map only if today's check is done.
 * Otherwise the screen has no map until loadComplete() builds it.
 */
#include "screens/mine/loop_stage_panel.h"

#include "framework/drivers/scope.h"
#include "game/centers/adventure/stage_center.h"
#include "game/centers/session/game.h"
#include "game/centers/session/time_center.h"
#include "game/model/history_vo.h"
#include "game/model/qel_calendar.h"
#include "runtime/display/clip.h"
#include "screens/mine/mine_map.h"
#include "screens/mine/mine_menu_ui.h"
#include "screens/shared/places/qel_event_button.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

namespace {
constexpr double BUTTON_SPACE = 190;

// The stored time is in seconds and getDayNumber() gets milliseconds, hence the factor 1000. Zero
// means that no check is recorded.
bool checkedToday() {
  auto checked = Master->activityHistory->getStageRewardTime;
  return checked != 0 && QelCalendar::getDayNumber(checked * 1000) == QelCalendar::getDayNumber();
}
}  // namespace

struct LoopStagePanelBottomUI : MineBarUI {
  Ref<QELEventButton> btn_exchange;
  Ref<QELEventButton> btn_1;  // not part of the art; its row in the tables names the picture
  FIELDS(MineBarUI, btn_exchange)

  void onSkinComplete() override {
    // The button must be created before init() loads its data. It stands 190 px to the left of
    // btn_exchange.
    addChild(btn_1 = make<QELEventButton>(make<Clip>()))->name = "btn_1";
    btn_1->moveTo(btn_exchange->x - BUTTON_SPACE, btn_exchange->y);
  }
};

struct LoopStagePanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<LoopStagePanelBottomUI> ui_bottom;
  Ref<MineMenuUI> ui_menu;
  FIELDS(UIComponent, ui_bottom, ui_menu)
};

bool LoopStagePanel::canOpen() {
  auto now = QelCalendar::getShowDate(TimeCenter::timestamp() * 1000);
  return !(now.weekday == 0 && now.hour == 23) && !(now.weekday == 1 && now.hour == 0);
}

void LoopStagePanel::created() {
  MineHostPanel::created();
  ui_ = make<LoopStagePanelUI>("ui.LoopStagePanelUI");
  addScenery(ui_, ui_->ui_bottom, ui_->ui_menu);
}

void LoopStagePanel::open(const std::string& dungeon, const Ref<TRELPopPanel>& from) {
  curDungeon_ = dungeon;
  // If the dungeon is opened from itself, the earlier way back is kept. Otherwise goBack() would
  // lead to this same screen.
  if (from.get() != this) openPanel2_ = from;
  if (checkedToday()) return comeIn(from);
  // `from` stays open until the reply arrives.
  StageCenter::getIns()->checkLoopStage(on<&LoopStagePanel::comeIn>(this, from));
}

void LoopStagePanel::comeIn(const Ref<TRELPopPanel>& from) {
  if (from && from->showing()) from->showOut();
  reopen();  // opens the dungeon below the panels that have opened since the request
}

// If the last check was on an earlier day, the old map may show last week's progress, so it is
// dropped. checkWeek() then sends the request at once, without waiting for the first tick.
void LoopStagePanel::init() {
  auto& entry = MineMap::table(curDungeon_);
  ui_->ui_bottom->btn_1->loadByBtnData(entry["btn"]["btn1"]);
  ui_->ui_bottom->btn_exchange->loadByBtnData(entry["btn"]["btn2"]);
  checkedToday() ? buildMap(curDungeon_) : dropMap();
  if (!enter(curDungeon_, entry["pos"].none() ? "city1_mine" : entry["pos"].text())) return;
  checkWeek();
  scope().eachSecond(on<&LoopStagePanel::checkWeek>(this));  // a new day may begin while the keeper is here
}

void LoopStagePanel::checkWeek() {
  // The order of the two tests matters. asking_ is set only when a request really follows, and
  // both replies clear it. If it were set on a day already checked, no reply would clear it and
  // later checks would be blocked. While it is set, the ticks of each second send nothing more.
  if (checkedToday() || std::exchange(asking_, true)) return;
  StageCenter::getIns()->checkLoopStage(on<&LoopStagePanel::loadComplete>(this),
                                        on<&LoopStagePanel::checkRefused>(this));
}

void LoopStagePanel::loadComplete() {
  asking_ = false;
  buildMap(curDungeon_);
}

void LoopStagePanel::checkRefused() {
  asking_ = false;
  // The refusal may arrive after the keeper has left, and then there is nothing to go back from.
  if (showing()) goBack();
}

bool LoopStagePanel::opensMenu(const MineObject& spot) {
  if (StageCenter::getIns()->isStageUnlock(spot.stageId())) return true;
  Alert::showMsg(lang("其他物体阻挡了去路"));
  return false;
}

void LoopStagePanel::goBack() {
  // The weak reference doesn't keep the earlier screen alive. If that screen is gone, the base
  // class decides where to go.
  auto from = openPanel2_.lock();
  from ? goTo(from) : MineHostPanel::goBack();
}
