#pragma once
// The forging stations, and what a set of pieces would give.
#include "runtime/value.h"

class AlchemyStackVo;

class AlchemyCenter : public Singleton {
 public:
  static Ref<AlchemyCenter> getIns();
  static Ref<AlchemyStackVo> getAlchemyStackByAlchemyStackData(const Value& data);

  int getFormulaLevel(const std::vector<int>& itemTypes) const;
  bool checkAlchemyFormula(const std::vector<int>& types) const;  // some recipe takes them
};
