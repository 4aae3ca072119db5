// Selling and using items, and redeeming gift codes.
#include "game/centers/goods/bag_center.h"
#include "game/centers/goods/reward_center.h"
#include "game/centers/quests/achi_center.h"
#include "game/centers/session/guide_center.h"
#include "game/centers/session/master_center.h"
#include "game/model/achi_vo.h"
#include "game/model/qel_event.h"
#include "game/net/net_item.h"
#include "game/rules/belongings.h"
#include "game/tables/home_rows.h"
#include "game/tables/table.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

namespace {
// Upper limit of pieces in one sale; sell() refuses larger numbers before sending anything.
constexpr int MOST_SOLD = 10000;

bool maySell(const ItemVo& item) {  // shows the reason if it returns false
  if (item.worn()) {
    Alert::showMsg(lang("装备【{0}】正在使用中。", item.name()));
    return false;
  }
  // The item isn't marked as worn, but a monster may still refer to it. Every equipment slot of
  // every monster is compared with the item's id, and a match blocks the sale, which would leave
  // that monster with an item that is gone. Slots count from 1.
  for (auto& mon : Master->monsters)
    for (int slot = 1; slot <= MonsterVo::EQUIP_SLOTS; ++slot)
      if (mon->equip(slot) == item.id) {
        Alert::yes(lang("出售冲突"), lang("出售装备状态:{0}，与m{1}冲突，请报告给客服。", item.worn(), mon->id));
        return false;
      }
  return true;
}

void becomeVip(int days, double until) {
  // The new end time is stored before the message is built, because the message asks getVipDay()
  // for the remaining days.
  Master->vipTime = until;
  Alert::yes(lang("恭喜！"),
             lang("获得了{0}天的【特别驯养师】资格！剩余天数：{1}", days, MasterCenter::getIns()->getVipDay()));
  // The guide step serves as a mark that this has happened before, so the achievement check runs
  // only the first time.
  if (!GuideCenter::getIns()->checkFin(GSub::ACHI_VIP)) {
    GuideCenter::getIns()->fin(GSub::ACHI_VIP);
    AchiCenter::getIns()->autoCheck(AchiType::NONE, true);
  }
  announce(QELEvent::VIP_STATUS_CHANGE);
}

void unlockAvatar(const std::string& id) {
  // The list of avatars can be null. The avatar is then recorded only among the new ones.
  if (Master->avatars) Master->avatars->push_back(id);
  Master->newAvatars.push_back(id);
  Alert::showMsg(lang("解锁了新头像【{0}】", Table::avatar_info[id].des));
}
}  // namespace

// All local checks come before the request, and each failure calls `refused` without contacting
// the server. Numbers from 1 to 10000 pass the range check.
void BagCenter::sell(int64_t itemId, int num, bool show, const Callback<>& done, const Refused& refused) {
  auto item = getById(itemId);
  if (!item || num < 1 || num > MOST_SOLD) {
    Alert::showMsg(lang("数量异常。"));
    return refused();
  }
  if (!maySell(*item)) return refused();
  NetItem::getIns()->sellItem(itemId, num, on<&BagCenter::sold>(this, item, num, show, done), refused);
}

void BagCenter::sold(const Ref<ItemVo>& item, int num, bool show, const Callback<>& done, int money) {
  charge(SellItem{*item, num}.price());  // book() would also report the item to the statistics, which don't count sales
  // The proceeds are the amount in the reply, not a price worked out locally.
  MasterCenter::getIns()->addMoney(money, show);
  announce(QELEvent::ITEM_NUM_CHANGE, item);
  done();
}

void BagCenter::useItem(int64_t id, int num, const Callback<>& done, const Refused& refused) {
  auto item = getById(id);
  if (!item) return refused();
  NetItem::getIns()->useItem(id, num, on<&BagCenter::used>(this, item, num, done), refused);
}

// The item is charged first, whatever it does. Its action then selects exactly one effect:
// membership, an avatar, a costume or, for everything else, the reward in the reply. The handler
// holds the item itself, so its parameters can still be read after the bag has let go of it.
void BagCenter::used(const Ref<ItemVo>& item, int num, const Callback<>& done, const Value& reward,
                     const Value& param) {
  UseItem use{*item, num};
  book(use, false);
  auto& para = item->para();
  auto action = para["action"].text();
  if (action == "vipCard") {
    // The days are only for the message: two cards of 30 days show 60. The end time comes from the
    // server.
    becomeVip(para["day"].whole() * num, param["vipTime"].num());
  } else if (action == "getAvatar") {
    unlockAvatar(para["avatarType"].text());
  } else if (int costume = use.costume()) {
    Alert::showMsg(lang("解锁了魔物时装【{0}】", Table::skin_info[costume].name));
  } else {
    // Items without a special action and with costume 0 end here.
    RewardCenter::getIns()->getRewardByData(reward, RewardCenter::PANEL);
  }
  announce(QELEvent::ITEM_NUM_CHANGE, item);
  done();
}

void BagCenter::giftCode(const std::string& code, const Callback<>& done, const Refused& refused) {
  // `refused` goes to the handler and not to the request, because a rejected code is recognised
  // there by its result code.
  NetItem::getIns()->giftCode(code, on<&BagCenter::redeemed>(this, done, refused));
}

void BagCenter::redeemed(const Callback<>& done, const Refused& refused, const Value& reply) {
  // Any result code other than 0 is a rejection: the reason is shown and no reward is booked.
  if (reply["resCode"].whole() != 0) {
    Alert::yes(lang("领取失败"), lang(whyRefused(reply)));
    return refused();
  }
  RewardCenter::getIns()->getRewardByData(reply["rewardResult"], RewardCenter::PANEL);
  done();
}
