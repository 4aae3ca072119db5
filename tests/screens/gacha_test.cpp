/*
 * Draws eggs from several machines and checks what limits a draw, when the screens may be closed,
 * and that stray taps cost nothing. The tests set the keeper's money and tickets before opening a
 * machine, because the number of possible draws is worked out from them. A machine gets the
 * session's done() as its callback, so outcome() changes from an empty text to "done" when the
 * player leaves. Changes to the shared event table are put back at the end, and the last test runs
 * the drawing show by itself, without a machine around it.
 */
#include "game/centers/goods/bag_center.h"
#include "game/centers/quests/task_center.h"
#include "game/centers/session/master_center.h"
#include "game/model/egg_vo.h"
#include "game/model/history_vo.h"
#include "game/model/item_vo.h"
#include "game/tables/monster_row.h"
#include "game/tables/table.h"
#include "game/tables/trade_rows.h"
#include "runtime/display/input.h"
#include "runtime/display/stage.h"
#include "screens/city/bar_panel.h"
#include "screens/farm/store_ground_panel.h"
#include "screens/gacha/gacha_panel.h"
#include "screens/gacha/gacha_show.h"
#include "screens/gacha/time_egg_panel.h"
#include "story/story_panel.h"
#include "support/session.h"
#include "ui/controls/ui_event.h"

namespace {
struct Gacha : ScreenSession {
  Ref<GachaPanel> open(const char* machine) {
    GachaPanel::popInGacha(machine, done());
    Tour::until("GachaPanel");
    return GachaPanel::getIns();
  }
  // Takes the first species with this number of stars. The table must have one, since the result
  // of the search is dereferenced without a check.
  static Ref<EggVo> eggOf(int stars) {
    return make<EggVo>((*std::ranges::find(Table::monster_infoArr, stars, &MonsterRow::star))->type, 1);
  }
};
}  // namespace

TEST_F(Gacha, DrawCountIsLimitedByTicketsAndMoney) {
  int price = Table::gacha_machine["bar_city1"].money;
  // This is one coin short of three paid draws, so the money covers two. With the three tickets
  // that makes the limit of five: at a price of 100, 299 coins pay for 2 draws.
  Master->money = 3 * price - 1;
  BagCenter::getIns()->getByType(20008)->num = 3;
  auto panel = open("bar_city1");
  // Tickets are used before money. The first draw is therefore free, and after three more taps the
  // count is 4: three tickets and one paid draw.
  EXPECT_EQ(Tour::text("GachaPanel/text_money"), "×0");
  for (int tap = 0; tap < 3; ++tap) Tour::tap("num_num/btn_add");
  EXPECT_EQ(Tour::text("GachaPanel/text_money"), "×" + std::to_string(price));
  EXPECT_EQ(Tour::text("text_ticket"), "×3");
  EXPECT_EQ(panel->ui->num_num->maxNum(), 5);
  // Five possible draws aren't enough for the big purchase.
  EXPECT_FALSE(panel->ui->btn_buy11->enabled());
  Tour::key(Keys::BACK);
  EXPECT_EQ(outcome(), "done");
  Tour::gone("GachaPanel");

  int gems = Table::gacha_machine["ke"].ke;
  // With one too few the count starts at 0, but the label still names the price of a single draw.
  Master->ke = gems - 1;
  panel = open("ke");
  EXPECT_EQ(panel->ui->num_num->value(), 0);
  EXPECT_EQ(Tour::text("GachaPanel/text_ke"), "×" + std::to_string(gems));
  EXPECT_FALSE(panel->ui->btn_buy->enabled());
}

TEST_F(Gacha, TutorialStoryPlaysOnlyAfterTheDraw) {
  logIn("drawing");
  auto quest = TaskCenter::getIns()->getTaskByType("1001006");
  TaskCenter::getIns()->finishStep(quest);
  waitForReplies();
  // Completing this step opens the machine. Leaving it without a draw must not start the story
  // that belongs to the draw.
  TaskCenter::getIns()->completeLocalStep(quest, 3);
  Tour::until("GachaPanel");
  Tour::key(Keys::BACK);
  Tour::gone("GachaPanel");
  EXPECT_FALSE(StoryPanel::getIns()->showing());
  // The new login brings back the quest's starting state for the second way to the machine, which
  // begins with opening the ranch.
  logIn("drawing");
  StoreGroundPanel::getIns()->popIn();
  Tour::until("GachaPanel");
  auto panel = GachaPanel::getIns();
  Tour::tap("btn_buy");
  Tour::wait(300);
  // The draw has begun, so the back key must not close the screen any more.
  Tour::key(Keys::BACK);
  EXPECT_TRUE(panel->showing());
  // The show needs several taps, and the screen closes by itself when it is over. The limit of
  // five ends the test if that doesn't happen.
  for (int tap = 0; tap < 5 && panel->showing(); ++tap) {
    Tour::tapAt({320, 900});
    Tour::wait(5000);
  }
  EXPECT_EQ(StoryPanel::getIns()->curScript(), "main_1007_2");
}

TEST_F(Gacha, ScreenCanBeClosedAfterARefusedDraw) {
  BagCenter::getIns()->addItem(make<ItemVo>(20006, 1));  // the server doesn't know this ticket
  auto panel = open("task1");
  // This machine hides its close button at first. After the refusal the button must be usable, or
  // the player would be held on the screen.
  EXPECT_FALSE(panel->ui->btn_close->visible);
  Tour::tap("btn_buy");
  waitForReplies();
  EXPECT_TRUE(panel->ui->btn_buy->enabled());
  Tour::tap("GachaPanel/btn_close");
  EXPECT_EQ(outcome(), "done");
}

TEST_F(Gacha, ExtraTapsAfterTheStoryDontDrawEggs) {
  MasterCenter::getIns()->goCity(1);
  BarPanel::getIns()->popIn();
  Tour::until("btn_gacha");
  Tour::tap("btn_gacha");
  Tour::until("StoryPanel");
  while (!Tour::reachable("FenOptionItemUI")) Tour::tap("StoryPanel"), Tour::wait(300);
  // The position is kept because the taps go on after the answer has gone, when the machine's own
  // controls lie below the finger.
  auto answer = Tour::place("FenOptionItemUI");
  auto ticket = BagCenter::getIns()->getByType(20008);
  int tickets = ticket->num;
  for (int taps = 0; taps < 8; ++taps) Tour::tapAt(answer), Tour::wait(300);
  EXPECT_TRUE(Tour::shows("GachaPanel"));
  // The taps go on for more than two seconds, and none of them may have spent a ticket on a draw.
  EXPECT_EQ(ticket->num, tickets);
}

TEST_F(Gacha, EndedEventsStillOfferEggsToTicketHolders) {
  // An end time of 1 lies far in the past, so the event counts as over. The real value is kept for
  // the last line.
  auto end = std::exchange(Table::activity_info.timeeggEndTime, 1);
  Master->history->timeEggItems = {Value::object({{"id", 5}, {"result", std::to_string(eggOf(3)->type)}})};
  make<TimeEggPanel>()->popIn();
  Tour::until("TimeEggPanel");
  Tour::tap("TimeEggPanel/btn_buy");
  Tour::until("TRELYesNoPanel");
  // Declining keeps the ticket. The question itself shows that a ticket can still be used after
  // the end.
  Tour::tap("TRELYesNoPanel/lbtn_no");
  Tour::gone("TRELYesNoPanel");
  BagCenter::getIns()->getByType(20008)->num = 0;
  Tour::tap("TimeEggPanel/btn_buy");
  Tour::wait(500);
  EXPECT_FALSE(Tour::shows("TRELYesPanel")) << "no ticket is offered after the event has ended";
  Table::activity_info.timeeggEndTime = end;
}

TEST_F(Gacha, DrawShowNeedsATapPerRabbitAndEgg) {
  struct Case {
    std::vector<int> stars;
    // In the cases below, 3 stars need 1+0+1 taps, 5 and 4 stars need 1+2+2, and 4, 4 and 5 stars
    // need 1+2+3. The second egg with 4 stars adds a tap for itself but no further rabbit.
    int taps;  // one to start, one for each rabbit, one for each egg
  };
  auto skip = make<GachaPanelUI>()->btn_jump;
  // The lever's place is given in the stage's coordinates, while the input functions take those of
  // the device.
  Point lever = Stage::getIns()->deviceMatrix() * Point{470, 828};
  for (auto& [stars, taps] : {Case{{3}, 2}, Case{{5, 4}, 5}, Case{{4, 4, 5}, 6}}) {
    std::vector<Ref<EggVo>> eggs;
    for (int star : stars) eggs.push_back(eggOf(star));
    auto show = make<GachaShow>();
    show->buildView(eggs, skip);
    show->addEventListener(UIEvent::SHOW_OVER, done());
    Stage::getIns()->addChild(show);
    for (int tap = 0; tap < taps; ++tap) {
      Tour::wait(4500);
      // Checked before each tap, this shows that one tap fewer wouldn't have ended the show.
      EXPECT_EQ(outcome(), "") << tap;
      Input::pointerDown(lever);
      Tour::wait(100);  // the touch stays, while the lever below it moves away
      Input::pointerUp(lever);
    }
    EXPECT_EQ(outcome(), "done");
    show->dispose();
  }
}
