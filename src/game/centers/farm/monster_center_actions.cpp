// The player's actions with monsters. They apply what the server's reply contains.
#include "game/bridge/analytics.h"
#include "game/centers/farm/monster_center.h"
#include "game/centers/farm/room_center.h"
#include "game/centers/farm/stack_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/centers/quests/task_center.h"
#include "game/centers/session/guide_center.h"
#include "game/centers/session/master_center.h"
#include "game/model/cp.h"
#include "game/model/equip_vo.h"
#include "game/model/guide_ids.h"
#include "game/model/monster_vo.h"
#include "game/model/qel_event.h"
#include "game/model/stack_vo.h"
#include "game/net/net_equip.h"
#include "game/net/net_monster.h"
#include "game/rules/belongings.h"
#include "game/rules/growth.h"
#include "game/rules/monster_ownership.h"
#include "game/tables/table.h"
#include "runtime/core/lists.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

namespace {
// The highest star count that autoSell() still sells: a monster with 2 stars goes, one with 3
// stays.
constexpr int AUTO_SELL_MOST_STARS = 2;

// Besides collecting the ids for a request, reports each monster to the analytics as one fewer.
// Call it once per request, or the monsters are counted twice.
MonsterCenter::Ids leaving(const MonsterCenter::Monsters& mons) {
  MonsterCenter::Ids ids;
  for (auto& mon : mons) {
    Analytics::resourceChange(mon->name(), -1);
    ids.push_back(mon->id);
  }
  return ids;
}

// Null if the bag has no such item or if the item isn't equipment.
Ref<EquipVo> piece(int64_t id) { return std::dynamic_pointer_cast<EquipVo>(BagCenter::getIns()->getById(id)); }
// Tells whether a piece is visible on the monster, by its position or its effects. Null counts as
// not visible, which lets equipped() pass an empty part.
bool drawn(const Ref<EquipVo>& equip) {
  return equip && (equip->position()["position"].num() > 0 || !equip->effectMovs().list().empty());
}
}  // namespace

// Takes the list by value, so the loop has its own references and isn't affected when booking a
// removal changes the keeper's list.
void MonsterCenter::removeLocalMonsters(Monsters mons) {
  for (auto& mon : mons) {
    // Read before the removal is booked, since the choice of event below still depends on where
    // the monster was.
    bool inSlot = mon->process == MonsterProcess::IN_STACK;
    if (inSlot) StackCenter::getIns()->cleanLocalStackByMonId(mon->id);
    BagCenter::getIns()->book(RemoveMonster{mon});
    inSlot ? announce(QELEvent::MONSTER_REMOVE_STACK, mon, "sell") : announce(QELEvent::MONSTER_REMOVE, mon);
  }
}

// Announces every monster as leaving a slot without looking at its place, so pass only monsters
// from slots. The reason "drop" tells listeners that it wasn't a sale.
void MonsterCenter::dropMonster(Monsters mons) {
  for (auto& mon : mons) {
    BagCenter::getIns()->book(RemoveMonster{mon});
    announce(QELEvent::MONSTER_REMOVE_STACK, mon, "drop");
  }
}

// ---- attributes and experience ---------------------------------------------------------------------------------

void MonsterCenter::addCz(int64_t monId, const Callback<const Value&>& done, const Refused& refused) {
  NetMonster::getIns()->addCz(monId, on<&MonsterCenter::czAdded>(this, getMonById(monId), done), refused);
}

void MonsterCenter::czAdded(Mon mon, const Callback<const Value&>& done, const Value& reply) {
  // Cleared first, because an empty name afterwards is the sign that no attribute has risen.
  prevAddParaName.clear();
  for (auto& attribute : GROWTH_ATTRIBUTES) {
    // The present value is the default, so an attribute that the reply leaves out counts as
    // unchanged.
    Thousandths now = reply[attribute.name].num((*mon).*attribute.growth);
    // The exchange has to stand first in the condition: it stores the new value even when a name
    // has already been found. If a growth goes from 1200 to 1250, it returns 1200, the two differ,
    // and the attribute is named. If two attributes change, both are stored and the first in the
    // table's order is named.
    if (std::exchange((*mon).*attribute.growth, now) != now && prevAddParaName.empty())
      prevAddParaName = attribute.name;
  }
  // Needs the new growth values, so it follows the loop.
  mon->buildQuality();
  // An unchanged monster is at its highest talent, and no potion is taken from the bag.
  if (prevAddParaName.empty())
    Alert::showMsg(lang("无法继续强化，已达到最高资质！"));
  else
    BagCenter::getIns()->book(TalentPotion{*mon}, true, true);
  done(reply);
}

void MonsterCenter::feedMonster(Mon mon, const Monsters& foods, const Callback<int, int>& done,
                                const Refused& refused) {
  // The eaten monsters are bound to the handler as well, because they stay in the local data until
  // the server has agreed.
  NetMonster::getIns()->feedMonster(mon->id, leaving(foods), on<&MonsterCenter::fed>(this, mon, foods, done), refused);
}

void MonsterCenter::fed(Mon mon, const Monsters& foods, const Callback<int, int>& done, const Value& totals) {
  // Experience and levels are the server's new totals; getFeedExp() and getTPExp() play no part in
  // them.
  mon->take(totals, {"exp", "tpExp", "level", "tpLevel"});
  removeLocalMonsters(foods);
  announce(QELEvent::MONSTER_NUM_CHANGE, mon);
  done(mon->exp, mon->tpexp);
}

int MonsterCenter::getFeedExp(const Monsters& foods) const {
  int sum = 0;
  for (auto& food : foods) sum += food->feed_exp();
  return sum;
}

// What a monster is worth for a breakthrough depends on `type`, so the sum holds for that type
// only.
int MonsterCenter::getTPExp(const Monsters& foods, int type) const {
  int sum = 0;
  for (auto& food : foods) sum += breakthroughExp(*food, type);
  return sum;
}

void MonsterCenter::switchGrowth(int64_t mid1, int64_t mid2, const Callback<>& done, const Refused& refused) {
  NetMonster::getIns()->switchGrowth(
      mid1, mid2, on<&MonsterCenter::switched>(this, getMonById(mid1), getMonById(mid2), done), refused);
}

void MonsterCenter::switched(Mon first, Mon second, const Callback<>& done) {
  // The reply carries no values, so the exchange is worked out locally by the rule SwapGrowth.
  BagCenter::getIns()->book(SwapGrowth{*first, *second}, false);
  done();
}

// ---- gifts, selling, moving ------------------------------------------------------------------------------------

void MonsterCenter::gift(int64_t mid, int64_t itemId, bool show, const Callback<int>& done, const Refused& refused) {
  NetMonster::getIns()->gift(mid, itemId, on<&MonsterCenter::gifted>(this, getMonById(mid), itemId, show, done),
                             refused);
}

void MonsterCenter::gifted(Mon mon, int64_t itemId, bool show, const Callback<int>& done, int feel, double time,
                           int addFeel) {
  // `feel` is the new total. The change, `addFeel`, only chooses the message and goes to `done`.
  mon->feel = feel;
  mon->giftTime = Value(time).big();
  // The gift is used up whatever the monster thinks of it. If the bag returns no item, there is no
  // name to show and the toast is left out.
  auto item = BagCenter::getIns()->subNum(itemId, 1);
  if (show && item) {
    auto who = Paster::escape(mon->name()), what = CP::item(item->name());
    // An `addFeel` of 5 reports the gain, 0 says that the monster isn't interested, and -2 says
    // that it has thrown the gift away.
    Alert::showMsg(addFeel > 0    ? lang("{0}增长了 {1} 好感度！", who, addFeel)
                   : addFeel == 0 ? lang("{0}对 {1} 并没有什么兴趣...", who, what)
                                  : Paster::font(lang("{0}丢掉了 {1}", who, what), "", 21));
  }
  done(addFeel);
}

void MonsterCenter::sellMonsters(const Monsters& mons, const Callback<>& done, const Refused& refused) {
  NetMonster::getIns()->sellMonsters(leaving(mons), on<&MonsterCenter::sold>(this, mons, done), refused);
}

void MonsterCenter::sold(const Monsters& mons, const Callback<>& done, int money) {
  MasterCenter::getIns()->addMoney(money, true);
  removeLocalMonsters(mons);
  // The quest system hears of the sale only as long as this guide step is unfinished.
  if (!GuideCenter::getIns()->checkFin(GSub::TASK_SELL_MON))
    TaskCenter::getIns()->activityLockStatus(GSub::TASK_SELL_MON);
  done();
}

bool MonsterCenter::autoSell(const Callback<>& done, const Refused& refused) {
  auto& spared = Table::monster_setting.AvoidAutoSellMons.list();
  auto mons = StackCenter::getIns()->getMonsterCanFromStack();
  // Keeps back monsters that the player hasn't seen, that have too many stars, that are locked or
  // whose type the settings spare. A seen, unlocked monster with 2 stars and an unlisted type is
  // sold.
  std::erase_if(mons, [&](auto& mon) {
    return mon->unseen || mon->star() > AUTO_SELL_MOST_STARS || mon->isLock() || holds(spared, Value(mon->type));
  });
  if (!mons.empty()) sellMonsters(mons, done, refused);
  return !mons.empty();
}

void MonsterCenter::moveMonFromRoom(int64_t monId, int roomId, const Callback<>& done, const Refused& refused) {
  NetMonster::getIns()->moveMonFromRoom(monId, roomId, on<&MonsterCenter::moved>(this, getMonById(monId), roomId, done),
                                        refused);
}

void MonsterCenter::moved(Mon mon, int roomId, const Callback<>& done) {
  // If the room can't be found, the move isn't booked, but the event and `done` still follow.
  if (auto room = RoomCenter::getIns()->getRoomById(roomId)) BagCenter::getIns()->book(MoveIn{*mon, *room});
  announce(QELEvent::MONSTER_CHANGE_ROOM, mon);
  done();
}

// ---- equipment -------------------------------------------------------------------------------------------------

void MonsterCenter::equipOn(int64_t mid, int64_t equipId, const Callback<>& done, const Refused& refused) {
  // The piece is looked up before the request because the handler needs its part. Without it,
  // nothing is sent and only `refused` is called.
  auto equip = piece(equipId);
  if (!equip) return refused();
  NetEquip::getIns()->equipOn(
      mid, equipId, on<&MonsterCenter::equipped>(this, getMonById(mid), equip->part(), equipId, done), refused);
}

void MonsterCenter::equipOff(int64_t mid, int part, const Callback<>& done, const Refused& refused) {
  // Taking off shares the handler with putting on; the id 0 stands for no new piece.
  NetEquip::getIns()->equipOff(mid, part, on<&MonsterCenter::equipped>(this, getMonById(mid), part, 0, done), refused);
}

void MonsterCenter::equipped(Mon mon, int part, int64_t equipId, const Callback<>& done, const Value& monAdd) {
  // The old piece has to be read before Wear is booked, which changes what the monster wears on
  // this part.
  auto before = mon->worn(part), now = piece(equipId);
  BagCenter::getIns()->book(Wear{*mon, part, now});
  mon->abilityAdd.update(monAdd);
  // The last value tells listeners whether the monster's looks may have changed, which is so if
  // either the old or the new piece is visible. Swapping two invisible pieces gives false.
  announce(QELEvent::MONSTER_EQUIP_CHANGE, mon, part, drawn(before) || drawn(now));
  done();
}
