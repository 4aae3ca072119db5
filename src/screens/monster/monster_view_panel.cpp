/*
 * Fills the detail screen of one monster and keeps it current. update() is the central redraw: it
 * derives what is visible from the stage and place of the monster, then showGrowing() or
 * showAdult() writes the values and secondupdate() the parts that depend on the clock. Most
 * displayed values come from vo(), while timers, gift state and identity come from `curvo`. While
 * the panel is open, events, a tick each second and a faster check for unseen growth drive it;
 * that check leads through reveal() to resumeAfterGrowth().
 */
#include "screens/monster/monster_view_panel.h"

#include "framework/drivers/scope.h"
#include "framework/effects/number_effects.h"
#include "framework/effects/tween_effects.h"
#include "game/centers/farm/stack_center.h"
#include "game/centers/quests/achi_center.h"
#include "game/centers/session/guide_center.h"
#include "game/centers/session/master_center.h"
#include "game/model/face.h"
#include "game/model/game_math.h"
#include "game/model/growth_attributes.h"
#include "game/model/monster_vo.h"
#include "game/model/qel_event.h"
#include "game/model/stack_vo.h"
#include "game/tables/monster_row.h"
#include "game/tables/table.h"
#include "monsters/farm/farm_hooks.h"
#include "runtime/display/clip.h"
#include "runtime/text/text_field.h"
#include "screens/monster/equip_list_ui.h"
#include "screens/monster/feed_show.h"
#include "screens/monster/monster_view_panel_ui.h"
#include "screens/monster/monster_view_skill_ui.h"
#include "screens/shared/countdown.h"
#include "screens/shared/monsters/mon_card_big_view_ui.h"
#include "screens/shared/things/item_tips.h"
#include "screens/shared/tutorial/monster_tutorial.h"
#include "screens/shared/when_closed.h"
#include "ui/controls/vu_bar.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/hints/tip_center.h"
#include "ui/popups/alert.h"
#include "ui/texts/figures.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

namespace {
using UI = MonsterViewPanelUI;

// Initializing this constant registers the handler, so the farm code can ask for a monster's
// screen through the hook. `done` is tied to the panel only after show().
const bool showFarmMonsterHooked = showFarmMonster.shownBy([](const Ref<MonsterVo>& mon, const Callback<>& done) {
  MonsterViewPanel::show(mon);
  whenClosed(*MonsterViewPanel::getIns(), done);
});

void setVisible(std::initializer_list<Ref<Node>> nodes, bool visible) {
  for (auto& node : nodes) node->visible = visible;
}
}  // namespace

// A closed panel only needs popIn(), because init() does the redraw. In an open panel, the feeding
// animation has to stop first: vo() prefers its copy, so update() could otherwise draw that one
// instead of the new monster.
void MonsterViewPanel::show(const Ref<MonsterVo>& mon) {
  auto panel = getIns();
  panel->curvo = mon;
  if (!panel->showing()) return panel->popIn();
  panel->feedShow_->stopExpBuff();
  panel->update();
}

Ref<MonsterVo> MonsterViewPanel::vo() const { return feedShow_->showmon ? feedShow_->showmon : curvo->lastSeen(); }

void MonsterViewPanel::created() {
  TRELPopPanel::created();
  addChild(ui = make<MonsterViewPanelUI>("ui.MonsterViewPanelUI"));
  feedShow_ = make<FeedShow>(*this);
  // Closing the panel while the result of feeding still plays ends the animation, as vo() would go
  // on using its copy.
  addEventListener(PanelEvent::SHOW_OUT, on<&FeedShow::stopExpBuff>(feedShow_.get()));
  addEventListener(PanelEvent::SHOW_OUT, on(this, [] { EquipTip::getIns()->showOut(); }));
  addEventListener(PanelEvent::SHOW_OUT, on<&MonsterViewPanel::panelClosed>(this));
  ui->btn_close->onClick(on<&MonsterViewPanel::closeByButton>(this));
  bindActions();
}

// Relies on `curvo`, which show() sets before popIn(), since the timers started here read it. The
// gift flag is cleared for each showing, so closeByButton() announces a face only if something set
// it since then.
void MonsterViewPanel::init() {
  gift_ = false;
  asPopup();
  whileShown(QELEvent::MONSTER_MODE_CHANGE, on<&MonsterViewPanel::modeChanged>(this));
  whileShown(QELEvent::MONSTER_EQUIP_CHANGE, on<&MonsterViewPanel::equipChanged>(this));
  scope().eachSecond(on<&MonsterViewPanel::secondupdate>(this));
  scope().every(300, on<&MonsterViewPanel::checkUnseen>(this));
  update();
  guide();
}

void MonsterViewPanel::reset() {
  feedShow_->stopExpBuff();
  stopCounting();
  ui->endShows();
  // reveal() pauses the messages, and resumeAfterGrowth() returns early once the panel is closed.
  // Without this call they could stay paused when the player closes the panel during the reveal of
  // the ranks.
  Alert::resumeMsg();
  ui->ui_cmenu->hide();
}

void MonsterViewPanel::closeByButton() {
  // The monster's face after a gift that it rejects, accepts or loves.
  constexpr int FACES[] = {Face::TEAR, Face::HEART, Face::HEARTS};
  showOut();
  guide();
  // The reaction runs from -1 to 1, and adding 1 turns it into an index: -1 picks TEAR, 0 picks
  // HEART and 1 picks HEARTS.
  if (gift_) announce(QELEvent::MONSTER_FACE, curvo, FACES[rightGift_ + 1]);
}

void MonsterViewPanel::update(bool buffbar, bool jumpNum) {
  if (!curvo) return;
  auto mon = vo();
  // These two flags separate three cases: still growing (both false), grown but not in a room
  // (only `grown`), and grown in a room (both true). Nearly all visibility below follows from
  // them.
  bool grown = mon->mode >= MonsterVo::GROWN, atHome = grown && mon->process == MonsterProcess::IN_ROOM;
  ui->ui_cmenu->hide();
  ui->text_name->text(mon->name());
  ui->text_level->text(lang("{0} 级", mon->level));
  ui->text_mode->text(mon->mode == MonsterVo::EGG     ? lang("孵化期")
                      : mon->mode == MonsterVo::YOUNG ? lang("幼年期")
                                                      : lang("成年期"));
  ui->mc_shooter->gotoAndStop(mon->isShooter() ? 1 : 2);
  ui->btn_lock->selected(mon->isLock());
  ui->ui_card->onDataTypeMon(mon);

  // This shows the background of the gift countdown for every monster in a room. secondupdate() at
  // the end hides it again if a gift is accepted now, so it has to run after this.
  setVisible({ui->mc_feel, ui->text_feel, ui->btn_gift, ui->text_gifttime, ui->mc_giftTimeBg, ui->btn_feed,
              ui->btn_control, ui->ui_equip},
             atHome);
  setVisible({ui->btn_spd, ui->mc_yn}, !grown);
  // Disables these buttons once the monster is grown, even if the screen still shows its previous stage.
  ui->btn_spd->takesTaps = ui->btn_jxh->takesTaps = curvo->mode < MonsterVo::GROWN;
  ui->text_level->visible = grown;
  ui->text_mode->visible = !atHome;
  ui->text_fhtime->visible = mon->mode == MonsterVo::EGG;
  ui->bar_bar->visible = atHome || !grown;
  ui->mc_inteam->visible = atHome && mon->inteam();
  ui->btn_get->visible = grown && !atHome;
  // A monster in a room has no direct button for selling. Outside a room, the button is there only
  // for a grown monster that isn't locked.
  ui->btn_sell->visible = grown && !atHome && !mon->isLock();
  ui->btn_skin->visible = atHome && Table::setting.isOpenSkin;
  ui->btn_jxh->visible = !grown && !Table::game_setting.closeJxh;

  grown ? showAdult(buffbar, jumpNum) : showGrowing();
  secondupdate();
}

void MonsterViewPanel::showGrowing() {
  auto mon = vo();
  hideInfo();
  ui->text_zdl->text("0");
  // The mark on the bar shows where the egg stage ends. With 600 of 2400 in total the share is
  // 0.25, so on a bar 200 wide the mark stands 50 from its left end, and the time label 7 further
  // right. The lower limit of 1 prevents a division by zero.
  double hatchesAt = double(mon->time_1()) / std::max(mon->timeTotal(), 1);
  ui->mc_yn->x = ui->bar_bar->x + hatchesAt * ui->bar_bar->getOrigiWidth();
  ui->text_fhtime->x = ui->mc_yn->x + 7;
}

void MonsterViewPanel::showAdult(bool buffbar, bool jumpNum) {
  auto mon = vo();
  showInfo(jumpNum);
  // The field also serves as the countdown of growth. secondupdate() doesn't write to it for a
  // grown monster, so the last countdown would remain if it weren't emptied here.
  if (mon->process != MonsterProcess::IN_ROOM) return ui->text_timeOrExp->text("");
  ui->bar_bar->setValue(mon->showExp(), mon->showExpNext(), 0, buffbar);
  ui->text_timeOrExp->text(expText(*mon));
  ui->ui_equip->onData(curvo);
}

void MonsterViewPanel::hideInfo() {
  if (!curvo) return;
  // The grades of the growth values are unknown until the monster is adult. Until then, the panel shows one of these
  // estimates: "?" if fine breeding hasn't raised the value, otherwise a better grade for each step of fine breeding.
  constexpr const char* PROMISED[] = {"?", "B+", "A+", "S+"};
  // A number that is still counting up would overwrite the question marks below.
  stopCounting();
  auto slot = StackCenter::getIns()->getStackByMonster(curvo->id);
  for (size_t i = 0; i < UI::STATS; ++i) {
    ui->stats[i].value->text("?");
    // Without a stack for this monster the index is 0, which gives "?". Two steps of fine breeding
    // give "A+", and more than three still give "S+", because the index is clamped to the table.
    ui->stats[i].growth->text(PROMISED[slot ? std::clamp((*slot).*GROWTH_ATTRIBUTES[i].bred, 0, 3) : 0]);
    ui->stats[i].rank->visible = false;
  }
  ui->text_tplevel->text("0");
  ui->text_tpexp->visible = false;
  ui->mc_skill1->reset();
  ui->mc_skill2->reset();
  showPotentialAndBond(false);
}

// One index links the values, the tips, the rows of the skin and GROWTH_ATTRIBUTES, so all four
// must keep the order life, attack, defence, agility. Earlier counts are stopped first, because
// two effects on one field would write over each other.
void MonsterViewPanel::showInfo(bool jumpNum) {
  auto mon = vo();
  stopCounting();
  const int values[] = {mon->hp(), mon->atk(), mon->def(), mon->dex()};  // in the order of GROWTH_ATTRIBUTES
  const std::string tips[] = {lang("生命成长:"), lang("攻击成长:"), lang("防御成长:"), lang("敏捷成长:")};
  for (size_t i = 0; i < UI::STATS; ++i) {
    auto& [value, growth, rank] = ui->stats[i];
    showNumber(value, values[i], jumpNum);
    growth->text(tenths((*mon).*GROWTH_ATTRIBUTES[i].growth));
    // The quality is used directly as the frame number of the rank clip. Its tip shows the lowest
    // and highest growth from the monster's table row, so the player can compare the actual value
    // with its range.
    rank->gotoAndStop((*mon).*GROWTH_ATTRIBUTES[i].quality);
    rank->visible = true;
    auto range = tips[i] + numberText(mon->table().*GROWTH_ATTRIBUTES[i].least) + "~" +
                 numberText(mon->table().*GROWTH_ATTRIBUTES[i].most);
    TipCenter::registTextTip(rank, Paster::font(range, "", 19), TipDirectionType::MOBI_UP4);
  }
  showNumber(ui->text_zdl, GameMath::zl_monVo(*mon), jumpNum);
  showFeel();
  ui->mc_skill1->setSkillType(mon->skill_1, mon->skill_1_lv());
  ui->mc_skill2->setSkillType(mon->skill_2, mon->skill_2_lv());
  ui->text_tplevel->text(std::to_string(mon->tplevel));
  ui->text_tpexp->text(tpExpText(*mon));
  ui->text_tpexp->visible = true;
  showPotentialAndBond(mon->process == MonsterProcess::IN_ROOM);
}

void MonsterViewPanel::showFeel() {
  ui->text_feel->text(std::to_string(vo()->feel));
  // feelAdd() is a fraction, so it is multiplied by 100 for the percent sign: 0.125 becomes 12.5.
  TipCenter::registTextTip(ui->mc_feel, lang("全属性加成：") + tenths(vo()->feelAdd() * 100) + "%",
                           TipDirectionType::MOBI_UP4);
}

// The levels are written even when hidden. The bond needs more than `shown`: its button and label
// stay hidden for a monster that can't have one.
void MonsterViewPanel::showPotentialAndBond(bool shown) {
  ui->text_potentialLevel->text(std::to_string(vo()->potentialLevel));
  ui->text_entangleLevel->text(std::to_string(vo()->entangleLevel));
  setVisible({ui->btn_potential, ui->mc_potential, ui->text_potentialLevel}, shown);
  setVisible({ui->btn_entangle, ui->mc_entangle, ui->text_entangleLevel}, shown && curvo->canEntangle());
}

// A counting effect is kept in `counting_` so that stopCounting() can end it. It stays in the list
// after it has finished, until the next call of stopCounting(). A plain number is written at once.
void MonsterViewPanel::showNumber(const Ref<TextField>& field, int number, bool jump) {
  if (jump)
    counting_.emplace_back(make<JumpToNumEffect>(1000, number))->startEffect(field);
  else
    field->text(std::to_string(number));
}

void MonsterViewPanel::stopCounting() {
  // The list is emptied before the loop starts, so the loop runs over a detached list and no
  // effect is stopped twice.
  for (auto& effect : std::exchange(counting_, {})) effect->stopEffect();
}

void MonsterViewPanel::updateName() {
  // Reads `curvo` rather than vo(), so the new name appears even while the copy from feeding is on
  // display.
  ui->text_name->text(curvo->name());
  make<FlashEffect>(500)->startEffect(ui->text_name);
}

void MonsterViewPanel::secondupdate() {
  // Times that have run out are shown as zero. A monster can be past its time while this screen
  // still shows the earlier stage.
  auto clock = [](int64_t seconds) { return Paster::secondFormat(double(std::max<int64_t>(seconds, 0))); };
  ui->btn_lib->visible = curvo->unlock();  // the library adds a new adult only after this screen has shown it
  // The stage comes from vo(), the times from `curvo`. The growth bar and its countdown therefore
  // stay until the player has seen the new stage.
  if (vo()->mode < MonsterVo::GROWN) {
    ui->text_timeOrExp->text(clock(curvo->timeToComplete()));
    ui->text_fhtime->text(clock(curvo->leftTimeOnMode1()));
    ui->bar_bar->setValue(double(curvo->timePassed()), curvo->timeTotal(), 0, false);
  } else if (curvo->process == MonsterProcess::IN_ROOM) {
    bool accepts = curvo->canGift();
    ui->btn_gift->enabled(accepts);
    ui->mc_giftTimeBg->visible = !accepts;
    // The next gift is possible one waiting period after the last. With a last gift at 1000 and a
    // period of 3600, the countdown runs to 4600.
    ui->text_gifttime->text(accepts ? "" : countdownTo(curvo->giftTime + GameMath::monGiftTime()));
  }
}

void MonsterViewPanel::modeChanged(const Ref<MonsterVo>& mon) {
  // Compares ids, because the event reports changes of other monsters too.
  if (mon->id == curvo->id) update();
}

void MonsterViewPanel::checkUnseen() {
  // The weak reference prevents a second light while the first still exists. Once that clip is
  // gone, a monster that is still unseen gets a new one at the next check.
  if (curvo->unseen && !light_.lock()) light_ = ui->ui_card->showBirth(curvo, on<&MonsterViewPanel::reveal>(this));
}

// The redraw must come first: for an adult, showInfo() makes all ranks visible, and showGrowUp()
// then hides them to reveal them one by one. A monster that is still growing has no ranks to
// reveal, so it continues at once. For an adult, messages wait until the ranks are done, and taps
// are blocked too if the hatchling story is pending.
void MonsterViewPanel::reveal() {
  update();
  childrenTakeTaps = curvo->mode < MonsterVo::GROWN || !MonsterTutorial::hatchlingStoryPending();
  if (curvo->mode < MonsterVo::GROWN) {
    ui->ui_card->showBorn();
    resumeAfterGrowth();
  } else {
    Alert::pauseMsg();
    ui->ui_card->showGrowUp();
    ui->showGrowUp(on<&MonsterViewPanel::resumeAfterGrowth>(this));
  }
  checkAchivement();
}

void MonsterViewPanel::resumeAfterGrowth() {
  // The sequence of ranks may call this late. After closing, reset() deals with the messages and
  // panelClosed() with the level check.
  if (closed_) return;
  childrenTakeTaps = true;
  Alert::resumeMsg();
  guide();
  MasterCenter::getIns()->autoCheckLevelUp();
}

void MonsterViewPanel::panelClosed() {
  MonsterTutorial::cardClosed(*curvo);
  MasterCenter::getIns()->autoCheckLevelUp();  // resumeAfterGrowth() skips this check if the panel has closed
}

void MonsterViewPanel::equipChanged(const Ref<MonsterVo>& mon, int, bool) {
  if (mon != curvo) return;
  // Ends the animation after feeding, because its copy of the monster still wears the old equipment.
  feedShow_->stopExpBuff();
  // The bar jumps to its value, while the numbers count up to make the effect of the equipment
  // visible.
  update(false, true);
}

void MonsterViewPanel::guide() {
  if (MonsterTutorial::guide(*this, closed_)) checkAchivement();
}

void MonsterViewPanel::flashBondButton() { scope().after(100, on<&MonsterViewPanelUI::showEntangle>(ui.get())); }

// The hidden achievement for raising a rare monster whose growth values are all of the worst quality.
void MonsterViewPanel::checkAchivement() {
  bool unlucky =
      curvo->mode >= MonsterVo::GROWN && curvo->star() >= 3 &&
      std::ranges::all_of(GROWTH_ATTRIBUTES, [&](auto& attribute) { return (*curvo).*attribute.quality == 1; });
  // firstTime() stands behind `unlucky`, so it isn't called for other monsters. Qualities of 1, 1,
  // 1 and 2, for example, end the test before it.
  if (unlucky && GuideCenter::getIns()->firstTime(GSub::ACHI_4C)) AchiCenter::getIns()->autoCheck("none");
}
