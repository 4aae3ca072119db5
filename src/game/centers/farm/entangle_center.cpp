/*
 * Carries out the actions on a bond in two halves. The public method looks up the monster and
 * sends the request with it bound to a handler; the handler changes the local data once the server
 * has agreed, and calls `done` last. The handlers dereference the monster, so the id must belong
 * to one that the keeper has.
 */
#include "game/centers/farm/entangle_center.h"

#include "game/centers/farm/monster_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/centers/quests/achi_center.h"
#include "game/centers/quests/task_center.h"
#include "game/model/achi_vo.h"
#include "game/model/qel_event.h"
#include "game/net/net_entangle.h"
#include "game/rules/bonds.h"

static Ref<MonsterVo> monster(int64_t mid) { return MonsterCenter::getIns()->getMonById(mid); }

Ref<EntangleCenter> EntangleCenter::getIns() { return getInstanceOrCreate<EntangleCenter>(); }

void EntangleCenter::makeEntangle(int64_t mid, const Callback<>& done, const Refused& refused) {
  NetEntangle::getIns()->makeEntangle(mid, on<&EntangleCenter::made>(this, monster(mid), done), refused);
}

// The bond is booked before the event and the achievement check, so that both find it in place.
void EntangleCenter::made(Mon mon, const Callback<>& done, const std::string& task) {
  TaskCenter::getIns()->unlockLocalTask(task);
  BagCenter::getIns()->book(MakeBond{*mon});
  announce(QELEvent::MONSTER_INFO_CHANGE, mon);
  AchiCenter::getIns()->autoCheck(AchiType::ENTANGLE);
  done();
}

void EntangleCenter::entangleLevelUp(int64_t mid, const Callback<>& done, const Refused& refused) {
  NetEntangle::getIns()->entangleLevelUp(mid, on<&EntangleCenter::raised>(this, monster(mid), done), refused);
}

void EntangleCenter::raised(Mon mon, const Callback<>& done, const std::string& task, int level) {
  TaskCenter::getIns()->unlockLocalTask(task);
  // The new level comes from the reply and isn't counted up here.
  mon->entangleLevel = level;
  done();
}

void EntangleCenter::setEntangleSkill(int64_t monId, const std::string& skillType, int level, const Callback<>& done,
                                      const Refused& refused) {
  // The request takes the level before the skill type, the reverse of this method's own order.
  NetEntangle::getIns()->setEntangleSkill(
      monId, level, skillType, on<&EntangleCenter::skillSet>(this, monster(monId), skillType, level, done), refused);
}

void EntangleCenter::skillSet(Mon mon, const std::string& skill, int level, const Callback<>& done,
                              const Value& globalAdd, const Value& monAdd) {
  BagCenter::getIns()->book(ChooseBondSkill{*mon, level, skill});
  // A skill can change the keeper's four global attributes as well as the monster's own. Both sets
  // of values come from the server, so no bonus is calculated here.
  Master->take(globalAdd, {"globalAtk", "globalDef", "globalHp", "globalDex"});
  mon->abilityAdd.update(monAdd);
  done();
}

void EntangleCenter::resetEntangleSkill(int64_t monId, const Callback<>& done, const Refused& refused) {
  NetEntangle::getIns()->resetEntangleSkill(monId, on<&EntangleCenter::skillsReset>(this, monster(monId), done),
                                            refused);
}

void EntangleCenter::skillsReset(Mon mon, const Callback<>& done, const Value& globalAdd, const Value& monAdd) {
  BagCenter::getIns()->book(ResetBondSkills{*mon});
  Master->take(globalAdd, {"globalAtk", "globalDef", "globalHp", "globalDex"});
  mon->abilityAdd.update(monAdd);
  done();
}
