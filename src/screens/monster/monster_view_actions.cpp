// The actions of the buttons on a monster's detail screen. They always use the keeper's own record, never the copy that
// FeedShow displays.
#include "framework/device/mobi_event.h"
#include "framework/effects/tween_effects.h"
#include "framework/frames/bit_movie_clip.h"
#include "game/centers/farm/lib_center.h"
#include "game/centers/farm/monster_center.h"
#include "game/centers/farm/stack_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/centers/quests/task_center.h"
#include "game/centers/session/guide_center.h"
#include "game/model/cp.h"
#include "game/model/game_sound.h"
#include "game/model/item_vo.h"
#include "game/model/monster_vo.h"
#include "game/net/net_monster.h"
#include "game/tables/table.h"
#include "runtime/time/tween.h"
#include "screens/farm/stack_ground_panel.h"
#include "screens/farm/store_ground.h"
#include "screens/farm/store_ground_panel.h"
#include "screens/growth/entangle_panel.h"
#include "screens/growth/jxh_panel.h"
#include "screens/growth/potential_panel.h"
#include "screens/growth/set_skin_panel.h"
#include "screens/library/lib_view_panel.h"
#include "screens/monster/feed_show.h"
#include "screens/monster/monster_name_panel.h"
#include "screens/monster/monster_view_panel.h"
#include "screens/monster/monster_view_panel_ui.h"
#include "screens/rooms/room_select_panel.h"
#include "screens/shared/monsters/mon_card_big_view_ui.h"
#include "screens/shared/monsters/monster_select_panel.h"
#include "screens/shared/things/item_select_panel.h"
#include "screens/shared/things/use_item_panel.h"
#include "screens/shared/tutorial/monster_tutorial.h"
#include "screens/shared/tutorial/tutorial.h"
#include "story/fen_lore.h"
#include "story/story_panel.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/popups/alert.h"
#include "ui/sound/sound_center.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

namespace {
// The ranch is paused during gifts and talks.
void pauseRanch() {
  // The detail screen can also be open without the ranch, and then there is nothing to pause.
  if (StoreGroundPanel::getIns()->showing()) StoreGroundPanel::ground()->pause();
}
void resumeRanch() {
  // Asks again whether the ranch is showing, because this runs as a callback, when the picker or
  // the talk is over.
  if (StoreGroundPanel::getIns()->showing()) StoreGroundPanel::ground()->resumeOrStart();
}
}  // namespace

void MonsterViewPanel::bindActions() {
  ui->btn_feed->onClick(on<&MonsterViewPanel::btnFeedHandler>(this));
  ui->btn_gift->onClick(on<&MonsterViewPanel::btnGiftHandler>(this));
  // Both sell buttons, this one and the one in the menu, lead to askToSell(), so its refusals
  // apply to either.
  ui->btn_sell->onClick(on<&MonsterViewPanel::askToSell>(this));
  ui->btn_lock->onClick(on<&MonsterViewPanel::switchLock>(this));
  ui->btn_spd->onClick(on<&MonsterViewPanel::chooseSpeedUp>(this));
  ui->btn_get->onClick(on<&MonsterViewPanel::collect>(this));
  ui->btn_control->onClick(on<&MonsterViewPanel::openMenu>(this));
  ui->ui_cmenu->btn_sell->onClick(on<&MonsterViewPanel::askToSell>(this));
  ui->ui_cmenu->btn_move->onClick(on<&MonsterViewPanel::moveRoom>(this));
  ui->text_name->addEventListener(MobiEvent::CLICK(), on<&MonsterViewPanel::rename>(this));
  ui->btn_lib->onClick(on<&MonsterViewPanel::openLibrary>(this));
  ui->btn_potential->onClick(on<&MonsterViewPanel::openPotential>(this));
  ui->btn_skin->onClick(on<&MonsterViewPanel::openSkins>(this));
  ui->btn_entangle->onClick(on<&MonsterViewPanel::openBond>(this));
  ui->btn_jxh->onClick(on<&MonsterViewPanel::openFineBreeding>(this));
}

// Tells the player the reason itself, so callers just return on true.
bool MonsterViewPanel::refusedAsAway() const {
  if (curvo->inExploreTeam) Alert::showMsg(lang("当前魔物正在外出探索中"));
  return curvo->inExploreTeam;
}

void MonsterViewPanel::pointOnce(const char* lesson, const Ref<Node>& button, const std::string& hint) {
  if (GuideCenter::getIns()->firstTime(lesson)) Tutorial::point(*this, button, hint);
}

// ---- feeding ---------------------------------------------------------------------------------------------------

void MonsterViewPanel::btnFeedHandler() {
  if (!refusedAsAway())
    MonsterSelectPanel::modeFeed(curvo, on<&MonsterViewPanel::feed>(this), on<&MonsterViewPanel::guide>(this));
}

// The clone is made before the request is sent, while the record still has its old values. fed()
// passes it to FeedShow, which raises it to the new ones.
void MonsterViewPanel::feed(const Monsters& foods) {
  show(curvo);
  gift_ = true;
  MonsterCenter::getIns()->feedMonster(curvo, foods, on<&MonsterViewPanel::fed>(this, curvo->clone()));
}

void MonsterViewPanel::fed(const Ref<MonsterVo>& before) {
  if (!GuideCenter::getIns()->checkFin(GSub::TASK_STATUS_FEED_MON))
    TaskCenter::getIns()->activityLockStatus(GSub::TASK_STATUS_FEED_MON);
  // The answer can come when the screen has been closed or shows another monster. Then the feeding
  // counts, but no animation plays.
  if (showing() && before->id == curvo->id) feedShow_->start(before, on<&MonsterViewPanel::feedShown>(this));
}

void MonsterViewPanel::feedShown() {
  // The hint appears only at the level cap and with a potentialLevel of exactly 1. The lesson
  // follows once the player has confirmed the message.
  if (curvo->level < curvo->maxLevel() || curvo->potentialLevel != 1) return;
  Alert::yes(lang("潜能"),
             lang("魔物已经达到了当前的{0}，通过潜能突破来提升魔物的等级上限。", CP::red(lang("等级上限"))),
             on<&MonsterViewPanel::pointOnce>(this, GSub::GUIDE_POTENTIAL, ui->btn_potential, std::string()));
}

// ---- gifts and talks -------------------------------------------------------------------------------------------

void MonsterViewPanel::btnGiftHandler() {
  if (refusedAsAway()) return;
  // A full feel value is tested first, because then no gift helps and the flash leads the player
  // to the bond button instead.
  if (curvo->feel >= curvo->maxFeel()) {
    Alert::showMsg(lang("需要与魔物建立更深的羁绊"));
    make<FlashEffect>(900)->startEffect(ui->btn_entangle);
  } else if (!curvo->canGift()) {
    // The player can choose the name, so it is escaped before it goes into text with markup.
    Alert::showMsg(Paster::escape(curvo->name()) + lang("还不想要礼物"));
  } else {
    // Paused only after all refusals, since the ranch resumes through the picker's callback, and a
    // refusal opens no picker.
    pauseRanch();
    ItemSelectPanel::modeMonsterGift(on<&MonsterViewPanel::sendGift>(this), on<&resumeRanch>());
  }
}

void MonsterViewPanel::sendGift(const Ref<ItemVo>& item) {
  MonsterCenter::getIns()->gift(curvo->id, item->id, true, on<&MonsterViewPanel::gifted>(this));
}

void MonsterViewPanel::gifted(int addPoint) {
  constexpr int DELIGHTS_FROM = 4;
  show(curvo);
  gift_ = true;
  // Below 1 point gives -1, 1 to 3 give 0, and 4 or more give 1.
  rightGift_ = addPoint < 1 ? -1 : addPoint < DELIGHTS_FROM ? 0 : 1;
  // Indexed by rightGift_ + 1: 2 points give 0 and so "gift1", 5 points give 1 and so "gift2", and
  // a disliked gift plays "gift3".
  constexpr const char* VOICES[] = {"gift3", "gift1", "gift2"};
  GameSound::playMonVoice(curvo->type, VOICES[rightGift_ + 1], false, rightGift_ == 0);
  ui->addChild(Alert::showOnceBMC("ui.StarShow", ui->mc_feel->x, ui->mc_feel->y));
  ui->mc_feel->scaleX = ui->mc_feel->scaleY = 2;
  tween(ui->mc_feel, 2.3, {To::scaleX(1), To::scaleY(1)}, {.ease = Ease::elasticOut});
  constexpr double PAGE_FADES = 0.3;  // seconds until the picker for gifts has disappeared
  // The sine runs through one and a quarter turns: it peaks at t = 0.2, is at its lowest at 0.6
  // and ends at 1. The picture sways 9 to the right, to the left and to the right again, and the
  // yoyo pass then brings it back.
  Ease::Curve toEitherSide = [](double t) { return std::sin(450 * DEGREE * t); };
  // A hop is a way up and a way down, so repeat has to be odd for the picture to land where it
  // started: 1 gives one hop, 1 + 4 = 5 gives three.
  if (rightGift_ < 0)  // the monster shakes its head; otherwise it hops
    tween(ui->ui_card->img, 0.6, {To::x(9).by()},
          {.ease = toEitherSide, .delay = PAGE_FADES, .repeat = 1, .yoyo = true});
  else
    tween(ui->ui_card->img, 0.16, {To::y(-14).by()}, {.delay = PAGE_FADES, .repeat = 1 + 4 * rightGift_, .yoyo = true});
  // Offered when feel is at its maximum and the monster could form a bond but has none yet.
  if (curvo->feel == curvo->maxFeel() && !curvo->entangle && curvo->canEntangle())
    Alert::yes(lang("羁绊"), lang("与魔物关系已经无法进一步提升，可以通过羁绊来与魔物建立更深的联系。"),
               on<&MonsterViewPanel::pointOnce>(this, GSub::GUIDE_ENTANGLE, ui->btn_entangle,
                                                std::string("ui.guideicon_entangle")));
}

void MonsterViewPanel::motouHandler() {
  if (refusedAsAway()) return;
  // Set before the story starts, so that the talk can use the name of this monster.
  FenLore::para("monName", curvo->shortName());
  pauseRanch();
  StoryPanel::getIns()->start(curvo->getCurTalk(), on<&resumeRanch>(), {.history = false});
}

// ---- sending away, and the lock that prevents it ---------------------------------------------------------------

void MonsterViewPanel::askToSell() {
  // Each refusal returns at once, so the player sees one message at most. refusedAsAway() shows
  // its own.
  if (curvo->inteam()) return Alert::showMsg(lang("无法派遣战阵中的魔物！"));
  if (curvo->isLock()) return Alert::showMsg(lang("无法派遣锁定中的魔物！"));
  if (refusedAsAway()) return;
  Alert::yesno(lang("派遣"),
               lang("是否派遣 {0}[LV:{1}] 来获得 {2} 金币？", Paster::escape(curvo->name()), curvo->level,
                    CP::money(std::to_string(curvo->sell_money()))),
               on<&MonsterViewPanel::askToSellAgain>(this), {}, "确定", "取消", false);
  guide();
}

void MonsterViewPanel::askToSellAgain() {
  // Up to 2 stars one confirmation is enough. From 3 stars on, a second question warns that the
  // monster won't come back.
  if (curvo->star() <= 2) return sell();
  Alert::yesno(lang("派遣提示"),
               lang("派遣后的魔物将 {0} ，确认要派遣魔物吗？", Paster::font(lang("一去不返"), "#ff3333", {}, true)),
               on<&MonsterViewPanel::sell>(this));
}

void MonsterViewPanel::sell() { MonsterCenter::getIns()->sellMonsters({curvo}, on<&MonsterViewPanel::sold>(this)); }

void MonsterViewPanel::sold() {
  // curvo still points to the monster that was sent away, so its type can choose the voice.
  GameSound::playMonVoice(curvo->type, "sell");
  showOut();
  guide();
}

void MonsterViewPanel::switchLock() {
  // These two kinds of protection can't be switched off by the player, so no request is sent for
  // them.
  if (curvo->sysLock) return Alert::showMsg(lang("无法解除的保护"));
  if (curvo->entangle) return Alert::showMsg(lang("无法解除的羁绊"));
  // The monster and the new state are bound to the callback now, because curvo may be another
  // monster when the answer arrives. The record changes only then.
  NetMonster::getIns()->setLock(curvo->id, !curvo->lock,
                                on<&MonsterViewPanel::lockSwitched>(this, curvo, !curvo->lock));
}

void MonsterViewPanel::lockSwitched(const Ref<MonsterVo>& mon, bool lock) {
  mon->lock = lock;
  Alert::showMsg(lock ? lang("打开了魔物保护") : lang("解除了魔物保护"));
  // Redraws whichever monster the screen has now, which needn't be `mon`.
  show(curvo);
}

// ---- speeding up the growth ------------------------------------------------------------------------------------

void MonsterViewPanel::chooseSpeedUp() {
  constexpr int64_t MOST_AT_ONCE = 1000;
  int owned = BagCenter::eggSpeedItemNum();
  if (owned <= 0) {
    // Without a potion the player can't carry out this step of the tutorial, so it is skipped.
    MonsterTutorial::skipPotionStep();
    return Alert::showMsg(lang("缺少催化药水"));
  }
  // At least 1, because the next line divides by it.
  int saves = std::max(1, Table::game_setting.monSpeedItemTime);
  // Rounds up, so that the last potion covers the rest: with 1800 per potion, 3601 left need (3601
  // + 1799) / 1800 = 3, and 3600 need 2.
  int64_t needed = (curvo->leftTimeOnMode2() + saves - 1) / saves;
  if (needed <= 0) return MonsterCenter::getIns()->secondHandler();  // the monster has just finished growing
  // Captures `saves` by value, since the picker calls this after chooseSpeedUp() has returned.
  auto message = [saves](int count) {
    return lang("加速 ") + CP::lightYellow(Paster::secondFormatAutoString(double(count) * saves));
  };
  // The least of the three limits counts: with 5000 owned and 3 needed, the picker starts at 3 and
  // goes no higher. MOST_AT_ONCE also keeps the 64-bit minimum within the range of int.
  UseItemPanel::pickNumber(
      describe(itemOfType(Table::game_setting.monSpeedItemId)),
      {.maxNum = int(std::min({int64_t(owned), needed, MOST_AT_ONCE})), .startAtMax = true, .onModeNumChange = message},
      on<&MonsterViewPanel::speedUp>(this));
}

void MonsterViewPanel::speedUp(int count) {
  Alert::pauseMsg();  // messages and the keeper's level-up wait until the player has seen the result
  // resumeMsg goes along as a second callback, so that the pause can also end without spedUp().
  StackCenter::getIns()->speedEgg(curvo->id, count, on<&MonsterViewPanel::spedUp>(this), on<&Alert::resumeMsg>());
}

void MonsterViewPanel::spedUp() {
  // Checks the growth with the shortened time at once. Whether the change has been seen is decided
  // in growthChecked(), after this check.
  MonsterCenter::getIns()->secondHandler(false, on<&MonsterViewPanel::growthChecked>(this));
  SoundCenter::getIns()->play(GameSound::soundName("effect_spdGrow"));
  secondupdate();
}

void MonsterViewPanel::growthChecked() {
  if (!curvo->unseen) resumeAfterGrowth();  // for an unseen change, reveal() calls resumeAfterGrowth() later
}

// ---- rooms, the name, other screens ----------------------------------------------------------------------------

void MonsterViewPanel::collect() {
  RoomSelectPanel::getIns()->modePushMon({curvo}, on<&MonsterViewPanel::showOut>(this));
  RoomSelectPanel::getIns()->popIn();
}

void MonsterViewPanel::openMenu() {
  // Only the menu's button is disabled here. askToSell() tests the lock again, as the other sell
  // button leads there, too.
  ui->ui_cmenu->btn_sell->usable(!curvo->isLock());
  ui->ui_cmenu->show(on(this, [this] { MonsterTutorial::guideSelling(*this, closed_); }));
  guide();
}

void MonsterViewPanel::moveRoom() {
  if (!refusedAsAway()) collect();
}

void MonsterViewPanel::rename() {
  // A tap on the name does nothing, without a message, if the monster isn't in a room or has a
  // sysLock.
  if (curvo->process == MonsterProcess::IN_ROOM && !curvo->sysLock)
    make<MonsterNamePanel>(curvo, on<&MonsterViewPanel::updateName>(this))->popIn();
}

void MonsterViewPanel::openLibrary() {
  LibViewPanel::show(LibCenter::getIns()->getLibByType(curvo->type), refTo(this));
}

void MonsterViewPanel::openPotential() {
  // The panel is a shared instance and may still hold an earlier monster, so this one is set
  // before popIn().
  PotentialPanel::getIns()->mon = curvo;
  PotentialPanel::getIns()->popIn();
}

void MonsterViewPanel::openSkins() {
  // This screen closes before the skins open, while the potential and bond panels leave it open.
  showOut();
  SetSkinPanel::show(curvo, SetSkinPanel::SET);
}

void MonsterViewPanel::openBond() {
  EntanglePanel::getIns()->cur = curvo;
  EntanglePanel::getIns()->popIn();
}

void MonsterViewPanel::openFineBreeding() {
  auto panel = JxhPanel::getIns();
  // Stack and monster belong together, so both are replaced before the shared panel pops in.
  panel->curStack = StackCenter::getIns()->getStackByMonster(curvo->id);
  panel->curMon = curvo;
  panel->popIn();
}
