#pragma once
// A costume of a monster type. With id 0, it stands for the type's original look. Reads the costume's row.
#include "game/tables/home_rows.h"
#include "runtime/core/value.h"

class SkinVo : public Object {
 public:
  explicit SkinVo(int typeId, int normalMonTypeId = 0) : typeId(typeId), normalMonTypeId(normalMonTypeId) {}

  std::string name() const;
  std::string des() const;
  int monType() const { return row().monType; }
  int level() const { return typeId > 0 ? row().level : 1; }
  const Value& ability() const { return row().ability; }  // bonuses by attribute
  bool motou() const { return row().motou; }              // the costume has stories of its own
  const Value& motouScripts() const { return row().motouScripts; }
  bool voice() const { return row().voice; }
  std::string unlockTask() const { return row().unlockTask; }
  std::string from() const { return row().from; }
  std::string author() const { return row().author; }
  bool unlock() const;
  int showType() const { return typeId > 0 ? typeId : normalMonTypeId; }
  std::string cardImg() const;
  std::string cgImg() const;
  const Value& cgImgFix() const;
  std::string getAbilityDes() const;

  int typeId, normalMonTypeId;

 private:
  const SkinRow& row() const;
};
