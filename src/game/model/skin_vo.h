#pragma once
// A costume of a monster type, or with id 0 the type's first look. A view over the costume's row.
#include "runtime/core/value.h"

struct SkinRow;

class SkinVo : public Object {
 public:
  explicit SkinVo(int typeId, int normalMonTypeId = 0) : typeId(typeId), normalMonTypeId(normalMonTypeId) {}

  std::string name() const;
  std::string des() const;
  int monType() const;
  int level() const;
  const Value& ability() const;  // bonuses by attribute
  bool motou() const;            // it has stories of its own
  const Value& motouScripts() const;
  bool voice() const;
  std::string unlockTask() const;
  std::string from() const;
  std::string author() const;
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
