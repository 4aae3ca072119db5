/*
 * Manages the slots in which eggs hatch and monsters grow: buying slots, filling them, speeding up
 * growth, fine breeding and moving monsters to rooms. Most operations send a request through
 * NetStack and change Master and the bag only in the callback; cleanLocalStackByMonId() works
 * without a request. A slot refers to its monster by id, so filling one must both set that id and
 * add the monster to MonsterCenter. Automatic filling also keeps its callbacks and a busy flag in
 * the center until the reply.
 */
#include "game/centers/farm/stack_center.h"

#include <algorithm>

#include "game/bridge/analytics.h"
#include "game/centers/farm/monster_center.h"
#include "game/centers/farm/room_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/model/bag_vo.h"
#include "game/model/egg_vo.h"
#include "game/model/growth_attributes.h"
#include "game/model/master.h"
#include "game/model/monster_vo.h"
#include "game/model/qel_event.h"
#include "game/model/stack_vo.h"
#include "game/net/net_stack.h"
#include "game/rules/growth.h"
#include "game/rules/monster_ownership.h"
#include "game/rules/places.h"
#include "runtime/core/lists.h"

namespace {
std::vector<Ref<EggVo>> eggsInOrder(int mode) {
  auto eggs = Master->bag->getEggArr();
  // Sorts by ascending key, so the modes that want the largest value first negate it. The sort is
  // stable: eggs with equal keys, and all eggs in an unknown mode, keep the bag's order.
  std::ranges::stable_sort(eggs, {}, [&](auto& egg) -> int64_t {
    switch (mode) {
      case AutoFillEggsMode::GETTIME_NEAR:
        return -egg->timeGet;
      case AutoFillEggsMode::TIME_SHORT:
        return egg->timeTotal();
      case AutoFillEggsMode::TIME_LONG:
        return -egg->timeTotal();
      case AutoFillEggsMode::STAR_MORE:
        return -egg->star();
      default:
        return 0;
    }
  });
  return eggs;
}
}  // namespace

Ref<StackCenter> StackCenter::getIns() { return getInstanceOrCreate<StackCenter>(); }

Ref<StackVo> StackCenter::getStackByStackData(const Value& row) { return ofRow<StackVo>(row); }

Ref<StackVo> StackCenter::addStack(const Ref<StackVo>& slot) { return Master->stacks.emplace_back(slot); }

Ref<StackVo> StackCenter::getStackById(int sid) const { return firstWith(Master->stacks, sid, &StackVo::id); }
Ref<StackVo> StackCenter::getStackByMonster(int64_t mid) const {
  return firstWith(Master->stacks, mid, &StackVo::monsterId);
}

std::vector<Ref<MonsterVo>> StackCenter::getStackMonsters() const {
  return Master->monstersOf(each(Master->stacks, &StackVo::monsterId));
}
std::vector<Ref<MonsterVo>> StackCenter::getMonsterCanFromStack() const {
  return only(getStackMonsters(), [](auto& mon) { return mon->mode == MonsterVo::GROWN; });
}
int StackCenter::countEmptyStack() const { return int(std::ranges::count_if(Master->stacks, &StackVo::isEmpty)); }

void StackCenter::cleanLocalStackByMonId(int64_t mid) {
  auto mon = Master->monster(mid);
  // Does nothing for an unknown monster or one that isn't in a slot, so repeated calls announce
  // nothing.
  if (!mon || !getStackByMonster(mid)) return;
  vacate(*mon);
  announce(QELEvent::MONSTER_REMOVE_STACK, mon, "task");
}

// ---- buying ----------------------------------------------------------------------------------------------------

void StackCenter::buyStack(int position, const Callback<>& done, const Refused& refused) {
  NetStack::getIns()->addStack(StackOpenType::GOLD, position, on<&StackCenter::bought>(this, Currency::MONEY, done),
                               refused);
}

void StackCenter::buyKeStack(int position, const Callback<>& done, const Refused& refused) {
  NetStack::getIns()->addStack(StackOpenType::KE, position, on<&StackCenter::bought>(this, Currency::KE, done),
                               refused);
}

// The price is calculated when the reply arrives, not when the request is sent, because another purchase may have
// changed it in between.
void StackCenter::bought(Currency currency, const Callback<>& done, const Value& row) {
  // Booked before the slot is added, so that the price is worked out from the slots owned until
  // now.
  BagCenter::getIns()->book(nextSlot(currency));
  announce(QELEvent::STACK_ADD, addStack(getStackByStackData(row)));
  done();
}

// ---- eggs ------------------------------------------------------------------------------------------------------

void StackCenter::fillEggsToStack(const std::vector<Push>& pushs, bool sendEvent, const Callback<>& done,
                                  const Refused& refused) {
  // One row per egg. The key for the slot comes from the push itself, so callers decide how the
  // slot is named in the request.
  auto eggs = each(pushs, [](auto& push) {
    return Value::object({{"itemId", push.itemId}, {push.stackKey, push.stackId}});
  });
  NetStack::getIns()->pushEgg(eggs, on<&StackCenter::filled>(this, pushs, sendEvent, done), refused);
}

void StackCenter::filled(const std::vector<Push>& pushs, bool sendEvent, const Callback<>& done, const Value& placed) {
  for (auto& one : placed.list()) {
    auto mon = MonsterCenter::getMonByMonData(one["monster"]);
    // The slot gets its monster before getLocalMonster() runs, so the code called from there finds
    // the two already linked.
    if (auto slot = getStackById(one["stackId"].whole())) slot->monsterId = mon->id;
    MonsterCenter::getIns()->getLocalMonster(mon);
    if (sendEvent) announce(QELEvent::MONSTER_ADD_STACK, mon);
  }
  // Counts the eggs from the request, not from the reply: two pushes of the same item take two
  // from the bag.
  for (auto& push : pushs) BagCenter::getIns()->subNum(push.itemId, 1);
  done();
}

int StackCenter::autoFillEggToStack(int mode, const Callback<>& done, const Ref<EggVo>& eggvo, const Refused& refused) {
  // Stored even if a fill is already running. The reply then calls the latest callbacks, and those
  // of the earlier call are dropped.
  autoFillDone_ = done;
  autoFillRefused_ = refused;
  // A return value of 0 means that this call sent nothing, either because a fill is running or
  // because no egg fits. In the second case neither callback is called.
  if (autoFilling_) return 0;
  auto eggs = eggvo ? std::vector{eggvo} : eggsInOrder(mode);
  auto egg = eggs.begin();
  int used = 0;
  std::vector<Push> pushs;
  for (auto& slot : Master->stacks) {
    // Moves on when the current egg item is used up, also passing items with a count of 0. With 2
    // of egg A, 1 of egg B and 4 free slots, A goes to the first two and B to the third; the loop
    // then ends at the fourth and the method returns 3.
    for (; egg != eggs.end() && used >= (*egg)->num; used = 0) ++egg;
    if (egg == eggs.end()) break;
    // Only the slot is skipped; the same egg is tried on the next one.
    if (Hatch{*slot, **egg}.refusal()) continue;
    pushs.push_back({(*egg)->id, slot->id});
    ++used;
  }
  // Set before sending, because autoFillEnded() clears it when the answer arrives.
  autoFilling_ = !pushs.empty();
  if (autoFilling_)
    fillEggsToStack(pushs, true, on<&StackCenter::autoFillEnded>(this, true),
                    on<&StackCenter::autoFillEnded>(this, false));
  return int(pushs.size());
}

void StackCenter::autoFillEnded(bool filled) {
  // The flag is cleared and the stored callback taken out before it runs, so the callback may
  // itself start another automatic fill without its new callbacks being overwritten.
  autoFilling_ = false;
  std::exchange(filled ? autoFillDone_ : autoFillRefused_, {})();
}

// ---- speeding up growth, fine breeding, moving -----------------------------------------------------------------

void StackCenter::speedEgg(int64_t mid, int itemNum, const Callback<>& done, const Refused& refused) {
  // The monster is looked up now and kept by the callback, so sped() doesn't have to search for it
  // again.
  NetStack::getIns()->speedMonsters(mid, itemNum, on<&StackCenter::sped>(this, Master->monster(mid), itemNum, done),
                                    refused);
}

void StackCenter::sped(const Ref<MonsterVo>& mon, int itemNum, const Callback<>& done, int64_t startTime) {
  // Booked while the monster still has its old start time; the time from the reply replaces it
  // afterwards.
  BagCenter::getIns()->book(SpeedUpGrowth{*mon, itemNum});
  mon->timeStart = startTime;
  done();
}

void StackCenter::addQuality(int stackId, const std::string& addPara, const Callback<const Value&>& done,
                             const Refused& refused) {
  NetStack::getIns()->addQuality(stackId, addPara, on<&StackCenter::bred>(this, stackId, addPara, done), refused);
}

void StackCenter::bred(int stackId, const std::string& addPara, const Callback<const Value&>& done,
                       const Value& reply) {
  auto attribute = std::ranges::find(GROWTH_ATTRIBUTES, addPara, &GrowthAttribute::name);
  // The cost is booked only if the slot still exists, has a monster and `addPara` names a known
  // attribute. `done` gets the reply in any case.
  if (auto slot = getStackById(stackId); slot && slot->getMon() && attribute != GROWTH_ATTRIBUTES.end())
    BagCenter::getIns()->book(FineBreeding{*slot, *attribute}, false);
  done(reply);
}

void StackCenter::moveMonsToRoom(const std::vector<Move>& datas, const Callback<>& done, const Refused& refused) {
  auto rowOf = [](const Move& move) {
    // Despite its singular name, "monsterId" holds a list, so one row moves several monsters into
    // the same room.
    return Value::object({{"roomId", move.roomId}, {"monsterId", listOf(move.monsterId)}});
  };
  NetStack::getIns()->moveMonster(listOf(datas, rowOf), on<&StackCenter::moved>(this, datas, done), refused);
}

void StackCenter::moved(const std::vector<Move>& datas, const Callback<>& done) {
  for (auto& [roomId, ids] : datas) {
    auto room = RoomCenter::getIns()->getRoomById(roomId);
    for (auto id : ids) {
      auto mon = MonsterCenter::getIns()->getMonById(id);
      // A missing room or monster skips just that entry; the others are still moved, and `done`
      // runs once at the end.
      if (!mon || !room) continue;
      BagCenter::getIns()->book(MoveIn{*mon, *room});
      announce(QELEvent::MONSTER_REMOVE_STACK, mon, "moveroom");
      Analytics::resourceChange(mon->name(), 1);
      if (mon->star() >= 3) Analytics::telmark("threestar");
    }
  }
  done();
}
