/*
 * Shows the map around a town or one of its areas, and leads from there to stages, bosses, the
 * mine and expeditions. setWild() builds the StageMap and replaces the previous one; init()
 * refreshes it and adds what must run while the panel is shown. The map's click events arrive at
 * the handlers, which either change the map through setWild() or go to another panel. curAreaVo is
 * shared by nearly all of this: title, buttons, place name and the way back depend on whether it
 * is null.
 */
#include "screens/stages/wild_panel.h"

#include "framework/drivers/scope.h"
#include "game/centers/adventure/boss_center.h"
#include "game/centers/adventure/explore_center.h"
#include "game/centers/quests/task_center.h"
#include "game/centers/session/game.h"
#include "game/centers/session/guide_center.h"
#include "game/centers/session/pos_center.h"
#include "game/model/boss_vo.h"
#include "game/model/city_vo.h"
#include "game/model/game_setting.h"
#include "game/model/history_vo.h"
#include "game/model/qel_event.h"
#include "game/model/stage_vo.h"
#include "game/tables/adventure_rows.h"
#include "runtime/time/tween.h"
#include "screens/boss/boss_stage_panel.h"
#include "screens/city/city_panel.h"
#include "screens/explore/explore_panel.h"
#include "screens/mine/loop_stage_panel.h"
#include "screens/mine/mine_panel.h"
#include "screens/shared/places/mini_game_hooks.h"
#include "screens/shared/tutorial/new_function_guide_panel.h"
#include "screens/shared/tutorial/tutorial.h"
#include "screens/stages/area_vo.h"
#include "screens/stages/stage_family_panel.h"
#include "screens/stages/stage_map.h"
#include "screens/stages/stage_panel.h"
#include "screens/stages/stage_sp_panel.h"
#include "story/story_panel.h"
#include "ui/controls/vu_light_button.h"
#include "ui/controls/vu_loop_mc.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

static constexpr double SIGN_HEIGHT = 138;  // px

struct WildBottomUI : UIComponent {
  Ref<VuLightButton> btn_city, btn_explore, btn_mine;
  Ref<VuLoopMC> mc_tipExplore, mc_taskTip_mine;
  FIELDS(UIComponent, btn_city, btn_explore, btn_mine, mc_tipExplore, mc_taskTip_mine)
};

struct WildPanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<WildBottomUI> ui_bottom;
  FIELDS(UIComponent, ui_bottom)
};

// hasIns() is asked first, because getIns() would create the panel just to refresh it. done() is
// called in both cases, so that whoever waits for the icons can go on.
static const bool updateBossIconsHooked = updateBossIcons.shownBy([](const Callback<>& done) {
  if (Singleton::hasIns<WildPanel>() && WildPanel::getIns()->showing()) WildPanel::getIns()->stageMap->updateBoss();
  done();
});

void WildPanel::created() {
  VenuePanel::created();
  zooms = {{scenery, 1, 1, 1.05}};
  ui_ = make<WildPanelUI>("ui.WildPanelUI");
  addScenery(ui_, ui_->ui_bottom, ui_->ui_bottom->btn_city);
  ui_->ui_bottom->btn_explore->onClick(on<&WildPanel::exploreHandler>(this));
  ui_->ui_bottom->btn_mine->onClick(on<&WildPanel::mineHandler>(this));
}

void WildPanel::setWild(int cityId, const std::string& area, bool transArea) {
  // A null curAreaVo counts as the empty name, so a second call with the same town and no area
  // also ends here. No new map is built then, and transArea has no effect.
  if (stageMap && stageMap->city == cityId && area == (curAreaVo ? curAreaVo->area : "")) return stageMap->update();
  curAreaVo = area.empty() ? nullptr : make<AreaVo>(area);
  if (stageMap) stageMap->dispose();
  // Index 0 puts the map behind everything else in the scenery. The four listeners below belong to
  // this one map, so each new map needs them again.
  scenery->addChildAt(stageMap = make<StageMap>(city()->cid, area), 0);
  stageMap->addEventListener(StageMap::STAGE_CLICK, on<&WildPanel::stageHandler>(this));
  stageMap->addEventListener(StageMap::AREA_CLICK, on<&WildPanel::areaHandler>(this));
  stageMap->addEventListener(StageMap::BOSS_CLICK, on<&WildPanel::bossHandler>(this));
  stageMap->addEventListener(StageMap::POSITION_CLICK, on<&WildPanel::positionHandler>(this));
  if (transArea) tween(stageMap, GameSetting::PanelTransTime, {To::alpha(0)}, {.from = true});
  // If the panel isn't shown yet, init() does this work when it opens.
  if (showing()) update();
}

void WildPanel::init() {
  // Covers a panel that is opened without setWild(), or after the keeper has moved to another
  // town. From here on stageMap isn't null, which the next lines rely on.
  if (!stageMap || stageMap->city != city()->cid) setWild(city()->cid);
  stageMap->update();
  stageMap->updateBoss();
  updateTitle();
  updateBottom();
  // If enter() returns false, everything below is left out: scrolling, listeners, boss requests
  // and hints.
  if (!enter(MenuLayout::WILD, here())) return;
  // The map scrolls by itself only if openPanel() is the town. In all other cases init() leaves
  // its position alone.
  if (openPanel() == CityPanel::getIns()) stageMap->scrollToNextPlace(signboard().y + SIGN_HEIGHT);
  whileShown(QELEvent::TASK_CHANGE, on<&WildPanel::update>(this));
  whileShown(QELEvent::BOSS_HP_UPDATE, on<&StageMap::update>(stageMap.get()));
  // Requests the current state of the bosses. Other keepers may have beaten a boss since the list was loaded: that boss
  // sleeps now, and another one may have woken up.
  for (auto& boss : BossCenter::getIns()->bossData)
    if (boss->needNotice()) BossCenter::getIns()->updateBossHp(boss->bossId, {});
  scope().eachSecond(on<&WildPanel::updateBottom>(this));  // an expedition may return while the keeper is here
  guide();
}

// Each area counts as a place of its own: the whole map is place("_wild"), and an area "abc" would
// be place("_wild_abc").
std::string WildPanel::here() const { return place(curAreaVo ? "_wild_" + curAreaVo->area : "_wild"); }

// Also runs when setWild() changes the map of an open panel. That is why it reports here() again:
// the area may be a different one now.
void WildPanel::update() {
  stageMap->update();
  updateTitle();
  updateBottom();
  PosCenter::activity(here());
}

void WildPanel::updateTitle() {
  if (curAreaVo)
    title(curAreaVo->name(), curAreaVo->des());
  else
    title(city()->name() + lang("地区"), city()->wildDes());
}

// Derives the whole bar from the current state and keeps nothing between calls, so it can run at
// any time after created(). init() repeats it every second.
void WildPanel::updateBottom() {
  auto& bar = *ui_->ui_bottom;
  bar.btn_city->setText(curAreaVo ? lang("返回") : lang("回城"));  // an area's button leads back to the whole map
  bar.btn_explore->visible = !curAreaVo || curAreaVo->canExplore();
  // Both marks also depend on their button, so that no mark is left over the place of a hidden
  // button.
  bar.mc_tipExplore->visible = bar.btn_explore->visible && ExploreCenter::getIns()->hasFinishExplore();
  bar.btn_mine->visible = !curAreaVo && Master->history->openMine();
  bar.mc_taskTip_mine->visible = bar.btn_mine->visible && TaskCenter::getIns()->hasTaskByPosition(place("_mine"));
}

// Gives the hints one at a time: the opening story, the tutorial's pointer, expeditions, then the
// mine. The story and the mine's hint call guide() again when they are done, and it then gets one
// step further. Such a call may come after the panel was closed, hence the first check.
void WildPanel::guide() {
  if (closed_) return;
  auto tutorial = GuideCenter::getIns();
  if (tutorial->firstTime(GSub::START_WILD))
    return StoryPanel::getIns()->start("sys_guide_9", on<&WildPanel::guide>(this));
  stageMap->draglock(Tutorial::guide(*this) == GMain::goWild2);  // the stage must stay below the tutorial's pointer
  auto& bar = *ui_->ui_bottom;
  // No callback is passed here, so the hints for the mine wait until guide() runs the next time.
  if (bar.btn_explore->visible && NewFunctionGuidePanel::showOnce(GSub::OPEN_EXPLORE, "explore")) return;
  if (!bar.btn_mine->visible || NewFunctionGuidePanel::showOnce(GSub::OPEN_MINE, "mine", on<&WildPanel::guide>(this)))
    return;
  if (!tutorial->checkFin(GSub::GUIDE_MINE)) Tutorial::point(*this, bar.btn_mine);
}

// ---- taps ------------------------------------------------------------------------------------------------------

void WildPanel::stageHandler(VuEvent& event) {
  auto stage = event.data.as<StageVo>();
  if (stage->spData().tag == "slmzx" && !Master->history->openSLMZX())
    return Alert::showMsg(lang("游乐之星好像还没有开放。"));
  // Stages with posmode() open a place of their own, all others the usual StagePanel. The panel
  // gets its stage before goTo(), so that it is known when the panel opens.
  if (stage->posmode()) return openHub(stage);
  StagePanel::getIns()->curstage = stage;
  goTo(StagePanel::getIns());
}

// The order matters: a family panel wins over the tag, and StageSpPanel takes whatever is left.
void WildPanel::openHub(const Ref<StageVo>& stage) {
  if (auto hub = StageFamilyPanel::of(stage)) return goTo(hub);
  if (stage->spData().tag == "slmzx") return showGameRoom(refTo(this));
  StageSpPanel::getIns()->curstage = stage;
  goTo(StageSpPanel::getIns());
}

void WildPanel::areaHandler(VuEvent& event) { setWild(city()->cid, event.data.as<AreaVo>()->area, true); }

void WildPanel::bossHandler(VuEvent& event) {
  BossStagePanel::getIns()->curVo = event.data.as<BossVo>();
  goTo(BossStagePanel::getIns());
}

// Reacts to two actions, AREA and DUNGEON. A tap with any other action does nothing.
void WildPanel::positionHandler(VuEvent& event) {
  auto action = event.data["action"].text();
  if (action == AreaPositionAction::AREA) setWild(city()->cid, event.data["actionPara"]["area"].text(), true);
  if (action == AreaPositionAction::DUNGEON)
    LoopStagePanel::getIns()->open(event.data["actionPara"]["dungeon"].text(), refTo(this));
}

// There are three ways back. The whole map leads to the town, and an area whose name starts with
// "gzxb" leads to its own panel. Any other area is replaced by the whole map, without leaving this
// panel.
void WildPanel::goBack() {
  if (!curAreaVo) return goTo(CityPanel::getIns(), Way::IN);
  if (curAreaVo->area.starts_with("gzxb")) return goTo(StageGzxbPanel::getIns(), Way::IN);
  setWild(city()->cid, {}, true);
}

// "normal" is used for the whole map, and is also the fallback for an area without an `explore`
// entry. The callback refreshes the button's mark.
void WildPanel::exploreHandler() {
  ExplorePanel::getIns()->show(curAreaVo ? curAreaVo->table()["explore"].text("normal") : "normal",
                               on<&WildPanel::updateBottom>(this));
}

void WildPanel::mineHandler() { goTo(MinePanel::getIns()); }
