#pragma once
// Entries of the two libraries. LibCenter creates new ones for each list.
#include "runtime/core/value.h"

class LibTypeVo : public Object {
 public:
  explicit LibTypeVo(int monType = 0) : monType(monType) {}
  int monType;
  int no = 0;  // number in the whole library, from 1

  static bool isKnown(int monType);  // the keeper has had a grown monster of this type
  bool unlock() const { return isKnown(monType); }
  bool recNew() const;
  void recNew(bool isNew);  // false removes the "new" mark
  int sort() const;
};

class LibEquipVo : public Object {
 public:
  explicit LibEquipVo(int equipType = 0) : equipType(equipType) {}
  int equipType;
  int no = 0;  // number within its quality; ornaments are numbered together

  int quality() const;
  int part() const;
  bool unlock() const;
  bool recNew() const { return false; }
  int sort() const;
  std::string noName() const;
};
