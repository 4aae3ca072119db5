#include "game/centers/farm/stack_center.h"

#include "game/model/stack_vo.h"

Ref<StackCenter> StackCenter::getIns() { return getInstanceOrCreate<StackCenter>(); }

Ref<StackVo> StackCenter::getStackByStackData(const Value& row) {
  auto stack = make<StackVo>();
  stack->init(row["id"].whole(), row["openType"].whole());
  stack->position = row["position"].whole();
  stack->monsterId = row["monsterId"].big();
  stack->hpNum = row["hpNum"].whole();
  stack->atkNum = row["atkNum"].whole();
  stack->defNum = row["defNum"].whole();
  stack->dexNum = row["dexNum"].whole();
  return stack;
}
