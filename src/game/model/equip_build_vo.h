#pragma once
// The forge: what a recipe needs (EquipBuildVo), what the chosen pieces give (BuildMaterialVo), and the materials'
// names.
#include <map>

#include "runtime/core/value.h"

class ItemVo;

struct MaterialAmount {
  std::string name;
  int value = 0;
  static std::vector<MaterialAmount> listOf(const Value& rows);             // {name, value} each
  static void add(std::vector<MaterialAmount>& totals, const Value& rows);  // summed by name
};

class BuildMaterialVo {
 public:
  std::map<int, int> cores;  // pieces by item type; one for each record, whatever its count
  std::map<std::string, int> materials;
  void buildByItemVoArr(const std::vector<Ref<ItemVo>>& items);
};

class EquipBuildVo {
 public:
  int type = 0, chance = 0;
  std::vector<MaterialAmount> core;      // named by item type
  std::vector<MaterialAmount> material;  // its own and those of its cores, summed
  bool check(const BuildMaterialVo& given) const;
};

struct Formula {  // the pieces on a station, by item type
  static int level(const std::vector<int>& itemTypes);
  static const Value& terms(const std::vector<int>& itemTypes);                        // {cost, time} of the level
  static std::vector<const EquipBuildVo*> recipes(const std::vector<int>& itemTypes);  // that take them
  static bool exists(const std::vector<int>& itemTypes) { return !recipes(itemTypes).empty(); }
};

struct MaterialType {
  static std::string name(const std::string& key);
  static std::vector<std::string> getMaterialsTip(const std::vector<int>& types);  // the largest first
};
