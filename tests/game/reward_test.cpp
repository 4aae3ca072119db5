/*
 * Checks how rewards are defined, drawn, previewed and shown, and how the rewards in server
 * replies and mails are read. A RewardVo starts as a definition in JSON; buildRewards() draws from
 * it and leaves the result in resultRewards, while getRewardShowArray() turns the result into
 * entries for display, with money and experience in front. A RewardResultVo instead holds records
 * that the server has already decided.
 */
#include <algorithm>

#include "game/centers/goods/reward_center.h"
#include "game/model/egg_vo.h"
#include "game/model/equip_vo.h"
#include "game/model/mail_vo.h"
#include "game/model/monster_vo.h"
#include "game/model/reward_result_vo.h"
#include "support/keeper_test.h"

namespace {
// Only reads the definition. The tests ask for the draw themselves, so one definition can be drawn
// several times.
Ref<RewardVo> define(const std::string& json) {
  auto reward = make<RewardVo>();
  reward->setByObjectAuto(Value::parse(json));
  return reward;
}
// Gives null both for an index past the end and for an entry of another class, so a plain truth
// check on the result also tests the class.
template <class T>
Ref<T> at(const RewardList& list, size_t index) {
  return index < list.size() ? std::dynamic_pointer_cast<T>(list[index]) : nullptr;
}
}  // namespace

using Reward = KeeperTest;

TEST_F(Reward, DrawsMonstersAndItems) {
  // Without monMode the three monsters come as one EggVo with num 3. With monMode 2, as below,
  // each one is a MonsterVo of its own that already lives in a room.
  auto eggs = define(R"({"rewards": [{"num": 3, "monsters": [{"name": "1001010", "value": 1}]}]})")->buildRewards();
  ASSERT_EQ(eggs.size(), 1u);
  EXPECT_EQ(at<EggVo>(eggs, 0)->num, 3);

  auto grown = define(R"({"rewards": [{"num": 2, "monMode": 2, "monsters": [{"name": "1001010", "value": 1}]}]})");
  ASSERT_EQ(grown->buildRewards().size(), 2u);
  EXPECT_EQ(at<MonsterVo>(grown->resultRewards, 1)->process, MonsterProcess::IN_ROOM);

  // An item name holds the type, the smallest and the largest number. Here 150 pieces of 71001
  // make one stack and 74101 gives three single pieces, 1 + 3 = 4. The group with item_chance 0
  // and the one whose weight isn't a number add nothing.
  auto items = define(R"({"rewards": [{"item_num": 1, "items": [{"name": "71001,150,150", "value": 1}]},
    {"item_num": 1, "items": [{"name": "74101,3,3", "value": 1}]}, {"item_num": 9, "item_chance": 0, "items": [{"name": "1"}]},
    {"num": 1, "monsters": [{"name": "1001010", "value": "?"}]}]})")
                   ->buildRewards();
  ASSERT_EQ(items.size(), 4u) << "one stack of items, and each piece of equipment on its own";
  EXPECT_EQ(at<ItemVo>(items, 0)->num, 150);
  EXPECT_DOUBLE_EQ(at<EquipVo>(items, 3)->atk, 10);
}

TEST_F(Reward, ItemCountsStayWithinTheirRange) {
  auto reward = define(R"({"rewards": [{"item_num": 1, "items": [{"name": "71001,2,5", "value": 1}]}]})");
  std::map<int, int> counts;
  // buildRewards() draws again on each call. The shares for 2, 3, 4 and 5 are 1/6, 1/3, 1/3 and
  // 1/6, as when a number between 2 and 5 is rounded, which makes 500 and 1000 of 3000 draws. The
  // tolerances are more than five standard deviations wide, so chance hardly ever fails the test.
  for (int i = 0; i < 3000; ++i) ++counts[at<ItemVo>(reward->buildRewards(), 0)->num];
  ASSERT_EQ(counts.size(), 4u);
  EXPECT_NEAR(counts[2], 500, 120) << "the smallest and the largest number are half as likely";
  EXPECT_NEAR(counts[3], 1000, 150);
}

TEST_F(Reward, ShowsTheSameDrawnRewardsAgain) {
  auto reward = define(
      R"({"money": 100, "exp": 20, "rewards": [{"item_num": 1, "items": [{"name": "71001,1,9", "value": 1}]}]})");
  auto first = reward->getRewardShowArray(), again = reward->getRewardShowArray();
  // Compares pointers: the second call has to return the very object drawn by the first, since a
  // new draw could show the player another number.
  EXPECT_EQ(first.back(), again.back());
  EXPECT_EQ(at<RewardShowVo>(first, 0)->name(), "金币");
  EXPECT_EQ(at<RewardShowVo>(first, 1)->imgsrc(), "data/img/item/item_exp.png");
  EXPECT_TRUE(reward->toDesString("<br/>").starts_with("<b><font color='#ce8800'>金币x100</font></b><br/>"));
}

TEST_F(Reward, PreviewsEveryDropOnce) {
  auto all =
      define(
          R"({"rewards": [{"num": 1, "chance": 0, "monsters": [{"name": "1001010", "value": 0}, {"name": "5024010", "value": 1}]},
    {"num": 1, "monMode": 2, "monsters": [{"name": "1001010", "value": 1}]}, {"num": 0, "monsters": [{"name": "1001020", "value": 1}]},
    {"items": [{"name": "71001,1,2"}, {"name": "71001"}, {"name": "74101"}]}]})")
          ->getAllRewardList();
  // Five different ids are named but four entries come back, so at least one is left out. The
  // group with chance 0 is still listed, because 5024010 comes from it, and its num of 0 shows
  // that a preview promises no amount.
  ASSERT_EQ(all.size(), 4u);
  EXPECT_EQ(at<EggVo>(all, 0)->type, 5024010) << "the best reward comes first";
  EXPECT_EQ(at<EggVo>(all, 0)->num, 0);
}

TEST_F(Reward, ReadsTheShortFormOfMails) {
  auto reward = define(R"({"money": 5, "mons": [{"type": 1001010, "num": 2, "mode": 0}, {"type": 1, "num": 1}],
    "items": [{"type": 71001, "num": 3}, {"type": 2, "num": 9}]})");
  EXPECT_EQ(reward->getRewardShowArray().size(), 3u) << "items that aren't in the tables are left out";
  // resultRewards doesn't include the money, so the eggs are at 0 and the item at 1, one place
  // earlier than in the list for display.
  EXPECT_EQ(at<ItemVo>(reward->resultRewards, 1)->num, 3);

  MailVo mail;
  EXPECT_FALSE(mail.hasReward());
  // Amounts of zero and an empty list count as no reward.
  mail.reward = Value::parse(R"({"money": 0, "ke": 0, "ti": 0, "exp": 0, "items": []})");
  EXPECT_FALSE(mail.hasReward());
  mail.reward = Value::parse(R"({"items": [{"type": 71001, "num": 1}]})");
  EXPECT_TRUE(mail.hasReward());
  mail.date = 1700000100;
  EXPECT_EQ(mail.overday(), 7);
  // This clock() takes the absolute time in seconds. One day of 86400 seconds later, one day less
  // is left.
  clock(1700000100 + 86400);
  EXPECT_EQ(mail.overday(), 6);
}

TEST_F(Reward, RewardsInRepliesMergeItemsButNotEggs) {
  auto result = RewardCenter::getRewardResultVoByData(Value::parse(R"({"ti": 1, "items": [
    {"id": 1, "typeId": 71001, "num": 2}, {"id": 2, "typeId": 71001, "num": 3}, {"id": 3, "typeId": 1001010, "num": 1},
    {"id": 4, "typeId": 1001010, "num": 1}], "monsters": [{"id": 9, "typeId": 1001020, "level": 1}]})"));
  EXPECT_EQ(result->money, 0);
  auto shown = result->getRewardShowArray();
  // One entry for ti, one monster, one stack of 2 + 3 items and two separate eggs make five. Eggs
  // arrive in the items list as well and are told apart by their typeId.
  ASSERT_EQ(shown.size(), 5u);
  EXPECT_TRUE(at<MonsterVo>(shown, 1));
  EXPECT_EQ(at<ItemVo>(shown, 2)->num, 5);
  // The merged stack has to be a copy. Adding the 3 to the first record would turn its 2 into 5.
  EXPECT_EQ(result->getItems()[0]->num, 2) << "showing the rewards doesn't change their records";
}
