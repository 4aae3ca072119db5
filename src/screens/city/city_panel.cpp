/*
 * Runs the town screen, from which the keeper enters houses, the ranch, the wild and the maps. On
 * entry init() first settles which town is shown, then fills event buttons, quest marks and open
 * houses, and finally starts the guide. While the screen is shown, quest changes refresh marks and
 * houses, and a new day reloads the event buttons. The other methods rely on curCityVo, which
 * showCity() sets.
 */
#include "screens/city/city_panel.h"

#include "game/centers/adventure/stage_center.h"
#include "game/centers/quests/task_center.h"
#include "game/centers/session/game.h"
#include "game/centers/session/guide_center.h"
#include "game/model/city_vo.h"
#include "game/model/game_setting.h"
#include "game/model/history_vo.h"
#include "game/model/qel_event.h"
#include "game/tables/table.h"
#include "screens/city/bar_panel.h"
#include "screens/city/city_panel_ui.h"
#include "screens/city/country_map_panel.h"
#include "screens/city/market_panel.h"
#include "screens/city/xiehui_panel.h"
#include "screens/farm/store_ground_panel.h"
#include "screens/quests/week_task_panel.h"
#include "screens/shared/tutorial/new_function_guide_panel.h"
#include "screens/shared/tutorial/tutorial.h"
#include "screens/shop/shop_panel.h"
#include "screens/stages/stage_family_panel.h"
#include "screens/stages/wild_panel.h"

void CityPanel::created() {
  VenuePanel::created();
  ui = make<CityPanelUI>("ui.CityPanelUI");
  auto& mid = *ui->ui_mid;
  auto& bottom = *ui->ui_bottom;
  addScenery(ui, ui->ui_bottom);
  // The backdrop's three scales differ by 0.08 in all, those of the houses by 0.2, so the houses
  // change more in size and seem nearer.
  zooms = {{backdrop_, 1, 1.03, 1.08}, {ui->ui_mid, 0.9, 1, 1.1}};
  mid.btn_bar->onClick(on(this, [this] { goTo(BarPanel::getIns()); }));
  mid.btn_market->onClick(on(this, [this] { goTo(MarketPanel::getIns()); }));
  mid.btn_xiehui->onClick(on(this, [this] { goTo(XiehuiPanel::getIns()); }));
  mid.btn_shop->onClick(on(this, [this] { goTo(ShopPanel::getIns()); }));
  mid.btn_globalMap->onClick(on<&CityPanel::mapHandler>(this));
  bottom.btn_farm->onClick(on(this, [this] { goTo(StoreGroundPanel::getIns(), Way::IN); }));
  bottom.btn_wild->onClick(on<&CityPanel::wildHandler>(this));
  bottom.btn_event->onClick(on<&CityPanel::familyHandler>(this, "02h1"_stage));
  bottom.btn_event2->onClick(on<&CityPanel::familyHandler>(this, "02o1"_stage));
  bottom.btn_weekTask->onClick(on<&CityPanel::weekTaskHandler>(this));
}

void CityPanel::init() {
  // Has to come first, because updateTask() reads curCityVo, which is null before the first visit.
  showCity();
  updateEvents();
  ui->ui_bottom->btn_weekTask->visible = Table::game_config["weekActivityOpen"].flag();
  updateTask();
  ui->ui_mid->updateFunction();
  // If enter() returns false, no listener is added and no guide starts.
  if (!enter(MenuLayout::CITY, place())) return;
  // A talk over this screen may advance a quest, which then marks or opens another house.
  whileShown(QELEvent::TASK_CHANGE, on<&CityPanel::updateTask>(this));
  whileShown(QELEvent::TASK_CHANGE, on<&CityMiddleUI::updateFunction>(ui->ui_mid.get()));
  whileShown(QELEvent::DAY_CHANGE, on<&CityPanel::updateEvents>(this));
  guide();
}

void CityPanel::showCity() {
  // On the first visit `before` is null, so the country's pictures are set in any case. Later, a
  // move within the same country changes only the town's frames, the background and the title.
  auto before = std::exchange(curCityVo, city());
  if (!before || before->country() != curCityVo->country()) ui->ui_mid->showCountry(*curCityVo);
  ui->ui_mid->showTown(curCityVo->cid);
  background(curCityVo->imgSrc(), GameSetting::PanelTransTime);
  title(curCityVo->name(), curCityVo->des());
}

void CityPanel::updateEvents() {
  auto& rows = Table::activity_info.specialBtn;
  ui->ui_bottom->btn_event->loadByBtnData(rows["cityBtn"]);
  ui->ui_bottom->btn_event2->loadByBtnData(rows["cityBtn2"]);
}

void CityPanel::updateTask() {
  auto tasks = TaskCenter::getIns();
  auto& mid = *ui->ui_mid;
  // The position is the one under which BarPanel enters, so mark and house agree on where a quest
  // waits.
  mid.mc_taskTip_bar->visible = tasks->hasTaskByPosition(place("_bar"));
  mid.mc_taskTip_market->visible = tasks->hasTaskByPosition(place("_market"));
  mid.mc_taskTip_shop->visible = tasks->hasTaskByPosition(place("_shop"));
  mid.mc_taskTip_xiehui->visible = tasks->hasTaskByPosition(place("_xiehui"));
  // The map button stands for quests in towns other than this one.
  mid.mc_taskTip_globalMap->visible = tasks->hasTaskByOtherCity(curCityVo->cid);
  ui->ui_bottom->mc_taskTip_wild->visible = tasks->hasTaskByPosition(place("_wild"));
  // The ranch has a fixed position without a town, so its mark is the same in every town.
  ui->ui_bottom->mc_taskTip_farm->visible = tasks->hasTaskByPosition("farm");
}

void CityPanel::guide() {
  GuideCenter::getIns()->syncWithQuests();
  // Quests are synchronized first, so that the tutorial starts from their present state. It
  // receives guide() itself as callback and can thus run the whole sequence again.
  Tutorial::guide(*this, on<&CityPanel::guide>(this));
  showNewFunction();
}

// Introduces at most one new function per call, in the order of the lines. If bar and shop have
// both just opened, the bar comes first and the shop waits for a later call. Each condition stands
// before showOnce(), so a house that is still closed doesn't use up its only introduction.
void CityPanel::showNewFunction() {
  using Help = NewFunctionGuidePanel;
  if (TaskCenter::getIns()->getProcessTask(GQuest::BUY_AND_SELL) && Help::showOnce(GSub::OPEN_MARKET, "market")) return;
  if (Master->history->openBar() && Help::showOnce(GSub::OPEN_BAR, "bar")) return;
  // Reads the state that updateFunction() gave the button, which is why init() calls that before
  // guide().
  if (ui->ui_mid->btn_shop->enabled() && Help::showOnce(GSub::OPEN_SHOP, "shop")) return;
  if (Master->history->openAlchemy() && GuideCenter::getIns()->firstTime(GSub::GUIDE_ALCHEMY))
    Tutorial::point(*this, ui->ui_mid->btn_market, "ui.guideicon_alchemy");
}

void CityPanel::wildHandler() {
  // WildPanel is shared by all towns, so it must be told the town before it opens.
  WildPanel::getIns()->setWild(curCityVo->cid);
  goTo(WildPanel::getIns(), Way::OUT);
}
void CityPanel::weekTaskHandler() { make<WeekTaskPanel>()->popIn(); }

void CityPanel::mapHandler() {
  // The maps pop up instead of being entered with goTo(), so this screen has to leave by itself.
  leave(Way::OUT);
  CountryMapPanel::openCountry(std::to_string(curCityVo->country()));
}

void CityPanel::familyHandler(const std::string& stageId) {
  auto stage = StageCenter::getIns()->getStage(stageId);
  // Nothing happens on a tap if the stage isn't found or has no family panel.
  if (auto hub = stage ? StageFamilyPanel::of(stage) : nullptr) goTo(hub);
}
