#pragma once
// The forge: EquipBuildVo is what a recipe requires, BuildMaterialVo what the chosen pieces provide. MaterialType has
// the names of the materials.
#include <map>

#include "runtime/core/value.h"

class ItemVo;

struct MaterialAmount {
  std::string name;
  int value = 0;
  static std::vector<MaterialAmount> listOf(const Value& rows);             // from rows like {name, value}
  static void add(std::vector<MaterialAmount>& totals, const Value& rows);  // adds up the values of equal names
};

class BuildMaterialVo {
 public:
  std::map<int, int> cores;  // number of bag entries by item type, not of pieces
  std::map<std::string, int> materials;
  void buildByItemVoArr(const std::vector<Ref<ItemVo>>& items);
};

class EquipBuildVo {
 public:
  int type = 0, chance = 0;
  std::vector<MaterialAmount> core;      // `name` is an item type
  std::vector<MaterialAmount> material;  // materials of the recipe and of its cores, added up
  bool check(const BuildMaterialVo& given) const;
};

struct Formula {  // what a set of pieces on a forging station can become; pieces are given as item types
  static int level(const std::vector<int>& itemTypes);
  static const Value& terms(const std::vector<int>& itemTypes);  // returns {cost, time} for the level of these pieces
  // Returns the recipes that these pieces satisfy.
  static std::vector<const EquipBuildVo*> recipes(const std::vector<int>& itemTypes);
  static bool exists(const std::vector<int>& itemTypes) { return !recipes(itemTypes).empty(); }
};

struct MaterialType {
  static std::string name(const std::string& key);
  static std::vector<std::string> getMaterialsTip(const std::vector<int>& types);  // sorted by amount, largest first
};
