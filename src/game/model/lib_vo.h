#pragma once
// Entries of the two libraries, made anew by LibCenter for each list.
#include "runtime/core/value.h"

class LibTypeVo : public Object {
 public:
  explicit LibTypeVo(int monType = 0) : monType(monType) {}
  int monType;
  int no = 0;  // in the whole library, from 1

  static bool isKnown(int monType);  // seen as an adult
  bool unlock() const { return isKnown(monType); }
  bool recNew() const;
  void recNew(bool isNew);  // false ends the mark
  int sort() const;
};

class LibEquipVo : public Object {
 public:
  explicit LibEquipVo(int equipType = 0) : equipType(equipType) {}
  int equipType;
  int no = 0;  // within its quality, ornaments in one run

  int quality() const;
  int part() const;
  bool unlock() const;
  bool recNew() const { return false; }
  int sort() const;
  std::string noName() const;
};
