#pragma once
// Creates objects of one family by id or name: skills, controllers, areas. Each class registers itself in its own
// source file, so that no list of them is needed:
//   static const bool known17 = Makers<BaseSkill, int>::add<FirePool>(17);
#include <map>
#include <vector>

#include "runtime/core/log.h"
#include "runtime/core/object.h"

template <class Base, class Id>
class Makers {
 public:
  template <std::derived_from<Base> T>
  static bool add(Id id) {  // returns false if the id is taken
    return all().emplace(std::move(id), []() -> Ref<Base> { return ::make<T>(); }).second;
  }
  static bool has(const Id& id) { return all().contains(id); }
  static Ref<Base> make(const Id& id) {  // returns null and logs the id if it is unknown
    auto maker = all().find(id);
    if (maker != all().end()) return maker->second();
    logLine("【makers】 there is no", className(typeid(Base)), id);
    return nullptr;
  }
  static std::vector<Id> ids() {  // in ascending order
    std::vector<Id> ids;
    for (auto& [id, maker] : all()) ids.push_back(id);
    return ids;
  }

 private:
  static std::map<Id, Ref<Base> (*)()>& all() {
    static std::map<Id, Ref<Base> (*)()> makers;
    return makers;
  }
};
