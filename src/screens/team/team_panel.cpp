/*
 * Fills a team with monsters and marks what breaks its rules. One of the two mode functions
 * chooses the team and calls showData(), which fills the list and then checks the rules through
 * update(). A tap on a position leads through pickMonster(), the picker, picked() and TeamCenter
 * to changed(), which shows the team again. curTeamName and otherTeam_ are shared by all these
 * steps, so a mode must be chosen before the panel is used.
 */
#include "screens/team/team_panel.h"

#include "game/centers/farm/monster_center.h"
#include "game/centers/farm/team_center.h"
#include "game/centers/quests/achi_center.h"
#include "game/centers/session/game.h"
#include "game/centers/session/guide_center.h"
#include "game/model/game_setting.h"
#include "game/model/img_center.h"
#include "game/model/monster_vo.h"
#include "game/model/qel_event.h"
#include "game/model/team_vo.h"
#include "game/rules/monster_ownership.h"
#include "game/tables/table.h"
#include "runtime/core/lists.h"
#include "runtime/display/clip.h"
#include "runtime/text/text_field.h"
#include "runtime/time/tween.h"
#include "screens/monster/monster_view_panel.h"
#include "screens/shared/monsters/mon_card_mid_ui.h"
#include "screens/shared/monsters/monster_select_panel.h"
#include "screens/shared/tutorial/tutorial.h"
#include "screens/team/team_list_item.h"
#include "ui/controls/vu_data_list.h"
#include "ui/controls/vu_switch.h"
#include "ui/io/saver.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

struct TeamPanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuLightButton> btn_close;
  Ref<VuLightSwitch> switch_tab;
  Ref<VuDataList> list_team;
  Ref<TextField> text_teamMsg, text_teamStar;
  Ref<Clip> mc_starbg;  // frame 1: background for the number of stars, 2: for the name of a rule
  FIELDS(UIComponent, btn_close, switch_tab, list_team, text_teamMsg, text_teamStar, mc_starbg)

  TeamListItem& cell(int position) const { return static_cast<TeamListItem&>(*list_team->itemArray().at(position)); }
};

void TeamPanel::created() {
  PagePanel::created();
  addFullScreenSkin(ui_ = make<TeamPanelUI>("ui.TeamPanelUI"));
  ui_->switch_tab->setValues("teamA", "teamB", "teamC");
  ui_->switch_tab->onSelect(on<&TeamPanel::tabChanged>(this));
  ui_->list_team->itemClass<TeamListItem>();
  ui_->list_team->onSelect(on<&TeamPanel::pickMonster>(this));
  ui_->list_team->addEventListener(QELEvent::VIEW_MON, on<&TeamPanel::viewMonster>(this));
}

// otherTeam_ must be set before showData(), which uses it to show either the tabs or the message.
// The same holds for modeOtherTeam().
void TeamPanel::modeBattleTeam() {
  otherTeam_ = false;
  ui_->switch_tab->selectByValue(Master->curBattleTeam);
  showData(Master->curBattleTeam);
}

void TeamPanel::modeOtherTeam(const std::string& teamName, const std::string& msg) {
  otherTeam_ = true;
  ui_->text_teamMsg->htmlText(msg);
  showData(teamName);
}

void TeamPanel::init() {
  PagePanel::init();
  Tutorial::guide(*this);
}

// The order matters: update() looks up the rules by curTeamName and reads the monsters from the
// cells, so both must be new before it runs.
void TeamPanel::showData(const std::string& teamName) {
  curTeamName = teamName;
  auto positions = TeamCenter::getIns()->getTeamPositionArr(teamName);
  ui_->list_team->setDatas(listOf(positions));
  ui_->switch_tab->visible = !otherTeam_;
  ui_->text_teamMsg->visible = otherTeam_;
  update();
}

void TeamPanel::tabChanged() {
  Master->curBattleTeam = ui_->switch_tab->value().text();
  // The key begins with the keeper's id, so that each keeper has a choice of their own: id 12
  // gives "12battleTeam".
  Saver::saveAuto(std::to_string(Master->id) + "battleTeam", Master->curBattleTeam);
  showData(Master->curBattleTeam);
}

// ---- adding and removing monsters ------------------------------------------------------------------------------

void TeamPanel::pickMonster() {
  auto position = ui_->list_team->curSelectedItemData().as<TeamPositionVo>();
  // Releases the selection once its data has been read, so that the same position can be chosen
  // again.
  ui_->list_team->releaseAllSelect();
  // The picker is still fading out, so this is the accidental second tap on it.
  if (MonsterSelectPanel::getIns()->stage()) return;
  auto member = position->monster();
  // Type 0 stands for an empty position. The position is bound to the callback, because the list
  // no longer has a selection when the answer comes.
  MonsterSelectPanel::modeTeam(curTeamName, member ? member->type : 0, on<&TeamPanel::picked>(this, position));
}

// A null `mon` means that the position is to be emptied, which needs no check. For a monster,
// refusal() gives the reason against it, or null if it may join; with a reason, the team stays as
// it is.
void TeamPanel::picked(const Ref<TeamPositionVo>& position, const Ref<MonsterVo>& mon) {
  if (auto why = mon ? JoinTeam{*position->team, position->position, *mon}.refusal() : nullptr)
    return Alert::showMsg(lang(why));
  Callback<> done = on<&TeamPanel::changed>(this, position->position, mon != nullptr);
  if (mon)
    TeamCenter::getIns()->monOn(curTeamName, position->position, mon->id, done);
  else
    TeamCenter::getIns()->monOff(curTeamName, position->position, done);
}

// showData() comes first, because the join effect and checkFullGold() both work on the cells,
// which must already hold the new monster.
void TeamPanel::changed(int position, bool joined) {
  showData(curTeamName);
  if (joined) {
    ui_->cell(position).ui_card->showJoin();
    checkFullGold();
  }
  Tutorial::guide(*this);
}

// The first four positions must each hold a monster of at least level 10 and quality 4. Levels 10,
// 12, 10 and 9 fail because of the last one, and an empty position fails too. firstTime() is asked
// last, so only for a team that passes.
void TeamPanel::checkFullGold() const {
  constexpr int FIGHTERS = 4, LEVEL = 10, QUALITY = 4;
  if (!Table::setting.open_goldTeam) return;
  for (int position = 0; position < FIGHTERS; ++position)
    if (auto mon = ui_->cell(position).monster(); !mon || mon->level < LEVEL || mon->quality < QUALITY) return;
  if (GuideCenter::getIns()->firstTime(GSub::ACHI_fullGold)) AchiCenter::getIns()->autoCheck("none", true);
}

void TeamPanel::viewMonster(VuEvent& event) {
  MonsterViewPanel::show(MonsterCenter::getIns()->getMonById(event.data.big()));
}

// ---- the rules of the team -------------------------------------------------------------------------------------

void TeamPanel::update() {
  updateStars();
  // std::exchange empties alerts_ before the loop, so the list afterwards contains only what
  // flash() adds below. The old marks lose their colour first, because a position may be in order
  // by now. Nodes that no longer exist are skipped.
  for (auto& one : std::exchange(alerts_, {}))
    if (auto node = one.lock()) tween(node, 0, {To::noColour()});
  auto breach = TeamCenter::getIns()->checkTeamLegal(curTeamName);
  for (int position = 0; position < ui_->list_team->pageSize(); ++position)
    if (holds(breach.wrongType, ui_->cell(position).monster())) flash(refTo(&ui_->cell(position)));
  if (breach.starsOver > 0) flash(ui_->text_teamMsg);
}

// Stars are shown only for a single team with a limit. With 9 stars and a limit of 12 the text is
// "9/12". If the team also has a rule about types, the name of that rule replaces the numbers, and
// the background changes with it.
void TeamPanel::updateStars() {
  int cap = Table::team_info.teamStar[curTeamName].whole();  // 0: no limit
  bool bySpecies = !Table::team_info.teamMonTypes[curTeamName].none();
  ui_->text_teamStar->visible = ui_->mc_starbg->visible = otherTeam_ && cap > 0;
  ui_->mc_starbg->gotoAndStop(bySpecies ? 2 : 1);
  ui_->text_teamStar->text(bySpecies ? lang(Table::team_info.teamMonTypesDes[curTeamName]["name"].text())
                                     : std::to_string(TeamCenter::getIns()->getTeamAllStar(curTeamName)) + "/" +
                                           std::to_string(cap));
}

// `from` starts the tween at red and leads to the normal colours, and `yoyo` makes it swing back.
// The node is remembered so that update() can remove the tint.
void TeamPanel::flash(const Ref<Node>& node) {
  tween(node, 0.3, {To::tint(0xFF0000, 1)}, {.repeat = 20, .yoyo = true, .from = true});
  alerts_.push_back(node);
}
