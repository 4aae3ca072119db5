/*
 * Runs the screen of the mine map: a map built only when needed, a bottom bar for expeditions and
 * the exchange, and at most one tutorial per showing. created() wires buttons and the stage event.
 * init() then brings map and bar up to date, enters the map and ends with guide(), which reads the
 * button visibility that updateBottom() has just set. A stage event only sets outdated_, so the
 * rebuild waits for the next update(), on showing or when the expeditions call back.
 */
#include "screens/mine/mine_panel.h"

#include "framework/drivers/scope.h"
#include "game/centers/adventure/explore_center.h"
#include "game/centers/session/game.h"
#include "game/centers/session/guide_center.h"
#include "game/model/game_math.h"
#include "game/model/history_vo.h"
#include "game/model/qel_event.h"
#include "game/tables/table.h"
#include "screens/explore/explore_panel.h"
#include "screens/mine/mine_map.h"
#include "screens/mine/mine_menu_ui.h"
#include "screens/shared/tutorial/new_function_guide_panel.h"
#include "screens/shared/tutorial/tutorial.h"
#include "screens/shop/exchange_panel.h"
#include "screens/stages/wild_panel.h"
#include "story/story_panel.h"
#include "ui/controls/vu_loop_mc.h"

struct MinePanelBottomUI : MineBarUI {
  Ref<VuLightButton> btn_explore, btn_exchange;
  Ref<VuLoopMC> mc_tipExplore;
  FIELDS(MineBarUI, btn_explore, btn_exchange, mc_tipExplore)
};

struct MinePanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<MinePanelBottomUI> ui_bottom;
  Ref<MineMenuUI> ui_menu;
  FIELDS(UIComponent, ui_bottom, ui_menu)
};

static std::string cityMine() { return Table::mine_info.cityMine["1"].text(); }

void MinePanel::created() {
  MineHostPanel::created();
  ui_ = make<MinePanelUI>("ui.MinePanelUI");
  addScenery(ui_, ui_->ui_bottom, ui_->ui_menu);
  ui_->ui_bottom->btn_explore->onClick(on<&MinePanel::exploreHandler>(this));
  ui_->ui_bottom->btn_exchange->onClick(on<&MinePanel::exchangeHandler>(this));
  QELEvent::STAGE_UPDATE.subscribe(on<&MinePanel::stagesChanged>(this));
}

void MinePanel::init() {
  update();
  updateBottom();
  // If enter() refuses, this showing stops here: the bar isn't refreshed each second and no
  // tutorial starts.
  if (!enter(cityMine(), "city1_mine")) return;
  // The tip depends on hasFinishExplore(), which can change while the screen stays open, so the
  // bar is polled.
  scope().eachSecond(on<&MinePanel::updateBottom>(this));
  guide();
}

void MinePanel::update() {
  // The flag is cleared before the build, so a stage event that arrives during buildMap() marks
  // the map as outdated again instead of getting lost.
  if (std::exchange(outdated_, false)) buildMap(cityMine());
}

void MinePanel::updateBottom() {
  auto& bar = *ui_->ui_bottom;
  bar.btn_explore->visible = Master->history->openExplore();
  bar.mc_tipExplore->visible = bar.btn_explore->visible && ExploreCenter::getIns()->hasFinishExplore();
  // ModeTrace shows the exchange button even if its step isn't finished.
  bar.btn_exchange->visible = GuideCenter::getIns()->checkFin(GSub::OPEN_MINE_EXCHANGE) || GameMath::ModeTrace;
}

// ---- tutorials, one per showing --------------------------------------------------------------------------------

void MinePanel::guide() {
  auto tutorial = GuideCenter::getIns();
  auto& passed = Master->history->passStage;
  bool explores = ui_->ui_bottom->btn_explore->visible;
  // The tests run in order of priority, and the first lesson that applies ends the method.
  if (explores && NewFunctionGuidePanel::showOnce(GSub::OPEN_MINE_EXPLORE, "mineExplore")) return;
  if (!tutorial->checkFin(GSub::GUIDE_MINE)) return pointAtOre();
  // firstTime() stands last in the condition, so it is asked only once m109 has been passed.
  if (passed.contains("m109"_stage) && tutorial->firstTime(GSub::OPEN_MINE_EXCHANGE)) {
    // The button's visibility depends on the same step, so the bar is refreshed before the story's
    // callback points at the button.
    updateBottom();
    StoryPanel::getIns()->start("sys_guide_mineex",
                                on(this, [this] { Tutorial::point(*this, ui_->ui_bottom->btn_exchange); }));
  } else if (explores && passed.contains("m103"_stage) && !tutorial->checkFin(GSub::GUIDE_MINE_DIG)) {
    StoryPanel::getIns()->start("sys_guide_minedig", on<&MinePanel::pointAtExplore>(this));
  }
}

void MinePanel::pointAtOre() {
  // The lesson needs a second object in the first layer. Without one it returns before fin(), so a
  // later showing tries again.
  if (mineMap->layers.empty() || mineMap->layers[0]->stageObjects.size() < 2) return;
  GuideCenter::getIns()->fin(GSub::GUIDE_MINE);
  holdAtTop();  // keeps the ore in view, and a quick tap on it can't count as a drag
  Tutorial::point(*this, mineMap->layers[0]->stageObjects[1], "ui.guideicon_mine1", true);
}

void MinePanel::pointAtExplore() {
  Tutorial::point(*this, ui_->ui_bottom->btn_explore, "ui.guideicon_minedig");
  // The lesson counts as finished only here, in the story's callback. If the story never gets this
  // far, guide() offers it again.
  GuideCenter::getIns()->fin(GSub::GUIDE_MINE_DIG);
}

// ---- buttons ---------------------------------------------------------------------------------------------------

void MinePanel::exploreHandler() { ExplorePanel::getIns()->show("mine1", on<&MinePanel::update>(this)); }
void MinePanel::exchangeHandler() { ExchangePanel::getIns()->popInExchange("mine"); }
void MinePanel::goBack() { goTo(WildPanel::getIns()); }
