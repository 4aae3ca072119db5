/*
 * Runs the expedition popup around one selected team. update fills the list of teams and calls
 * updateByCurTeam, which picks the camp, the journey or the return from the team's state and
 * redraws it. While the panel runs, tick extends the log once a new line is due and notices when a
 * journey has ended. The player's actions go through ExploreCenter, and its callbacks lead back to
 * a redraw.
 */
#include "screens/explore/explore_panel.h"

#include "framework/device/mobi_event.h"
#include "framework/drivers/scope.h"
#include "game/bridge/analytics.h"
#include "game/centers/adventure/explore_center.h"
#include "game/centers/farm/monster_center.h"
#include "game/centers/session/game.h"
#include "game/model/cp.h"
#include "game/model/explore_area_vo.h"
#include "game/model/explore_story_vo.h"
#include "game/model/explore_team_vo.h"
#include "game/model/game_sound.h"
#include "game/model/monster_vo.h"
#include "game/model/reward_result_vo.h"
#include "game/rules/places.h"
#include "game/tables/adventure_rows.h"
#include "game/tables/table.h"
#include "runtime/display/clip.h"
#include "runtime/text/text_field.h"
#include "screens/explore/explore_cells.h"
#include "screens/explore/explore_create_ui.h"
#include "screens/explore/explore_loop_bg.h"
#include "screens/explore/explore_party_ui.h"
#include "screens/shared/rewards/reward_show_panel.h"
#include "screens/shared/things/drop_list_item.h"
#include "screens/shared/when_closed.h"
#include "ui/controls/text_scroller.h"
#include "ui/controls/ui_event.h"
#include "ui/controls/vu_data_list.h"
#include "ui/popups/alert.h"
#include "ui/texts/figures.h"
#include "ui/texts/lang.h"

struct ExplorePanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<ExploreCreateUI> ui_create;
  Ref<ExploreIngUI> ui_ing;
  Ref<ExploreFinishUI> ui_finish;
  Ref<VuDataList> list_team, list_item;
  Ref<VuLightButton> btn_add, btn_close;
  Ref<Clip> mc_item;  // the heading of list_item: possible rewards, or found ones
  Ref<TextField> text_itemPage, text_title, text_des, text_des2, text_story;
  Ref<Container> container_bg;
  FIELDS(UIComponent, ui_create, ui_ing, ui_finish, list_team, list_item, btn_add, btn_close, mc_item, text_itemPage,
         text_title, text_des, text_des2, text_story, container_bg)

  void head(const std::string& title, const std::string& des) {
    text_title->text(title);
    text_des->text(des);
  }
  void showPage() {
    bool any = list_item->totalItems() > 0;
    text_itemPage->text(any ? "PAGE:" + fraction(list_item->curPage(), list_item->totalPages()) : "");
  }
};

// The leader is the first id in team.monsters. An empty team, or an id that finds no monster,
// plays nothing.
static void playLeaderVoice(const ExploreTeamVo& team, const char* line) {
  if (auto leader = team.monsters.empty() ? nullptr : MonsterCenter::getIns()->getMonById(team.monsters.front()))
    GameSound::playMonVoice(leader->type, line);
}

void ExplorePanel::created() {
  TRELPopPanel::created();
  addFullScreenSkin(ui_ = make<ExplorePanelUI>("ui.ExplorePanelUI"));
  ui_->container_bg->addChild(loopbg_ = make<ExploreLoopBg>());
  scroller_ = make<TextScroller>(ui_->text_story);
  ui_->list_team->itemClass<ExploreTeamListItem>();
  ui_->list_item->itemClass<DropListItem>();
  ui_->list_team->onSelect(on<&ExplorePanel::selectTeam>(this));
  ui_->list_item->addEventListener(MobiEvent::CLICK(), on<&ExplorePanel::turnItemPage>(this));
  ui_->btn_add->onClick(on<&ExplorePanel::askForTeam>(this));
  ui_->ui_create->addEventListener(UIEvent::CHANGE, on<&ExplorePanel::showArea>(this));
  ui_->ui_create->btn_start->onClick(on<&ExplorePanel::startExplore>(this));
  ui_->ui_ing->btn_close->onClick(on<&ExplorePanel::teamBackHandler>(this));
  ui_->ui_finish->mc_getReward->addEventListener(MobiEvent::CLICK(), on<&ExplorePanel::finishExplore>(this));
}

void ExplorePanel::show(const std::string& group, const Callback<>& closed) {
  if (!group.empty()) team_ = group;
  popIn();
  whenClosed(*this, closed);
}

void ExplorePanel::init() {
  asPopup();
  update();
  scope().eachSecond(on<&ExplorePanel::tick>(this));
}

// Dropping the selection makes the next update start with the first team again. team_ is kept, so
// that show without a group can reuse it.
void ExplorePanel::reset() {
  curSelectTeam_ = nullptr;
  story_ = nullptr;
  ui_->ui_ing->reset();
  ui_->ui_finish->reset();
}

// ---- display ---------------------------------------------------------------------------------------------------

void ExplorePanel::update() {
  if (!curSelectTeam_ && !Master->exploreTeams.empty()) curSelectTeam_ = Master->exploreTeams.front();
  showTeams();
  updateByCurTeam();
}

void ExplorePanel::showTeams() {
  constexpr size_t MOST_TEAMS = 3;
  constexpr double TENTS_APART = 208;
  auto& teams = Master->exploreTeams;
  ui_->list_team->setDatas(listOf(teams));
  ui_->list_team->selectByValue(curSelectTeam_);
  ui_->btn_add->visible = teams.size() < MOST_TEAMS;
  // The button takes the place after the last tent: with two teams it stands 2 * 208 + 5 = 421 to
  // the right of the list's x.
  ui_->btn_add->x = ui_->list_team->x + double(teams.size()) * TENTS_APART + 5;
}

void ExplorePanel::selectTeam() {
  auto team = ui_->list_team->curSelectedItemData().as<ExploreTeamVo>();
  // Choosing the team already on view must do nothing, because a redraw would empty its camp of
  // the monsters picked so far.
  if (team && std::exchange(curSelectTeam_, team) != team) updateByCurTeam();
}

// Redraws what depends on the selected team. At most one of the three views is visible: the camp
// for an idle team, the journey or the return for one that has set out, and none without a team.
void ExplorePanel::updateByCurTeam() {
  // Both views drop their members first, since only the view that is needed creates new ones
  // below.
  ui_->ui_ing->reset();
  ui_->ui_finish->reset();
  auto team = curSelectTeam_;
  bool out = team && !team->idle();
  ui_->ui_create->visible = team && !out;
  ui_->ui_ing->visible = out && !team->finished();
  ui_->ui_finish->visible = out && team->finished();
  ui_->text_story->visible = out;
  ui_->mc_item->gotoAndStop(out ? 2 : 1);
  ui_->text_des2->text(out ? lang("小队日志") : lang("高等级的队长可让队员获得更多经验"));
  if (!team) return showNothing(lang("新探险队"));
  if (!out) return ui_->ui_create->update(team_);

  story_ = make<ExploreStoryVo>();
  story_->team = team;
  story_->area = make<ExploreAreaVo>(team->area);
  story_->buildEvents();
  loopbg_->setArea(*story_->area, !team->finished());
  showLog();
  if (team->finished()) {
    ui_->head(lang("探索 [{0}] 结束！", story_->area->name()), "");
    ui_->ui_finish->update(*team);
  } else {
    ui_->head(lang("正在探索 [{0}]", story_->area->name()), story_->area->des());
    ui_->ui_ing->update(*team);
  }
}

void ExplorePanel::showArea() {
  auto area = ui_->ui_create->curArea;
  if (!area) return showNothing(lang("还没有可以探索的地区"), lang("通过更多关卡后再来看看吧"));
  ui_->head(area->name(), area->exploreing() ? lang("当前地区正在探索中...") : lang("队员等级不可高于队长等级"));
  loopbg_->setArea(*area, area->exploreing());
  showItems(listOf(area->reward()->getAllRewardList()), false);
}

void ExplorePanel::showNothing(const std::string& title, const std::string& des) {
  ui_->head(title, des);
  // No area is chosen here, so the first table row of the group lends its landscape, standing
  // still. Without such a row, the previous landscape stays.
  auto first = std::ranges::find_if(Table::explore_info, [&](auto& one) { return one.second.team == team_; });
  if (first != Table::explore_info.end()) loopbg_->setArea(ExploreAreaVo(first->first), false);
  showItems({}, false);
}

void ExplorePanel::showLog() {
  bool all = curSelectTeam_->finished();
  preTag_ = story_->curTag();
  ui_->text_story->htmlText(story_->makeText(all));
  ui_->text_story->scrollLine(ui_->text_story->maxScrollLine());
  auto& won = curSelectTeam_->reward;
  // A finished team shows its final reward if there is one. Otherwise the story supplies the
  // items.
  showItems(listOf(all && won ? won->getRewardShowArray() : story_->makeItem()), true);
}

// counted is true for the items of an expedition, and false for the rewards that an area merely
// offers.
void ExplorePanel::showItems(const Value& rows, bool counted) {
  ui_->list_item->setItemPara("modeResult", counted);
  ui_->list_item->setDatas(rows);
  ui_->showPage();
}

void ExplorePanel::turnItemPage() {
  auto& list = *ui_->list_item;
  // Pages count from 1, and the last one leads back to the first: of three pages, 2 goes to 3 and
  // 3 goes to 1.
  list.turnPage(list.curPage() < list.totalPages() ? list.curPage() + 1 : 1);
  ui_->showPage();
}

void ExplorePanel::tick() {
  ui_->list_team->refreshItem();
  // An idle team has no log to extend. This also leaves the return view in place if the team is
  // already idle while the experience of its members is still being shown.
  if (!curSelectTeam_ || curSelectTeam_->idle()) return;
  // Switches to the other view if the team has just returned, or is travelling again because the date was set back.
  if (curSelectTeam_->finished() != ui_->ui_finish->visible) return updateByCurTeam();
  if (curSelectTeam_->finished()) return;
  // jump() comes first, so it is called on every tick of a travelling team, even if the log has no
  // new line.
  if (!storyJump_.jump() || story_->curTag() == preTag_) return;
  showLog();
  // Without lines there is no newest event, and the index below would be -1.
  if (preTag_ == 0) return;
  if (auto& newest = story_->events[preTag_ - 1]; newest.face != -1) ui_->ui_ing->showFace(newest.monId, newest.face);
}

// ---- actions of the player -------------------------------------------------------------------------------------

void ExplorePanel::askForTeam() {
  auto next = nextExpedition();
  if (Master->level < next.level)
    return void(Alert::yes(lang("新探险队"), lang("角色等级大于 {0} 后开启", next.level)));
  auto price = next.cost.money > 0 ? CP::money(std::to_string(next.cost.money) + lang("金币"))
                                   : CP::ke(std::to_string(next.cost.ke) + lang("氪金"));
  Alert::yesno(lang("新探险队"), lang("是否消费 {0} 开启新的探险队？", price), on<&ExplorePanel::addTeam>(this));
}

void ExplorePanel::addTeam() {
  auto next = nextExpedition();
  // The funds are checked only now, after the player has agreed, since they can change while the
  // dialog is open.
  if (lackOf(next.cost)) return Alert::showMsg(next.cost.money > 0 ? lang("金币不足！") : lang("氪金不足！"));
  ExploreCenter::getIns()->addTeam(on<&ExplorePanel::teamAdded>(this));
}

// If a team is selected, only the list of teams is updated, so that the monsters already chosen for that team stay.
void ExplorePanel::teamAdded() { curSelectTeam_ ? showTeams() : update(); }

void ExplorePanel::startExplore() {
  auto& area = *ui_->ui_create->curArea;
  if (Master->ti < area.costTi()) return Alert::showMsg(lang("没有足够的体力！"));
  ExploreCenter::getIns()->startExplore(curSelectTeam_->id, ui_->ui_create->memberIds(), area.area,
                                        on<&ExplorePanel::started>(this));
  Analytics::activity("team_explore");
}

void ExplorePanel::started() {
  update();
  playLeaderVoice(*curSelectTeam_, "explore");
}

void ExplorePanel::teamBackHandler() {
  Alert::yesno(lang("召回"), lang("召回探险小队将不会获得任何奖励，且消耗的体力值也不会返还，确定要召回探险小队么？"),
               on<&ExplorePanel::callBack>(this));
}

void ExplorePanel::callBack() {
  if (curSelectTeam_->finished()) return;  // the team returned before the player answered the dialog
  ExploreCenter::getIns()->cancelExplore(curSelectTeam_->id, on<&ExplorePanel::update>(this));
}

void ExplorePanel::finishExplore() {
  playLeaderVoice(*curSelectTeam_, "endExplore");
  ExploreCenter::getIns()->finishExplore(curSelectTeam_->id, on<&ExplorePanel::finished>(this));
}

void ExplorePanel::finished(const Ref<RewardResultVo>& reward, const Value& monExp) {
  // Hides the chest, so that the reward can't be requested twice. The next reset of the view shows
  // it again.
  ui_->ui_finish->mc_getReward->visible = false;
  RewardShowPanel::showByVo(*reward, on<&ExplorePanel::showExp>(this, monExp));
}

void ExplorePanel::showExp(const Value& monExp) {
  // The panel may have been closed while the rewards were on display. Opening it again redraws
  // everything through init.
  if (!showing()) return;
  ui_->head("", "");
  // update replaces the return view only when the last member's experience has been shown, so the
  // members stay visible until then.
  ui_->ui_finish->showExp(monExp, on<&ExplorePanel::update>(this));
}
