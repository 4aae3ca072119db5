#include "server/rules/rivals.h"

#include "game/model/rank_vo.h"
#include "server/service.h"

const std::vector<Rival>& Rival::all() {
  static const auto rivals = [] {
    auto& rules = houseRule("rivals");
    auto& names = rules["names"].list();
    std::vector<Rival> made;
    for (size_t i = 0; i < names.size(); ++i) {
      double strength = std::pow(1 - double(i) / double(names.size()), 1.6);
      made.push_back({.name = names[i].text(),
                      .level = int(std::ceil(rules["best"][RankType::LEVEL].num() * strength)),
                      .avatar = int(i * 7 % 5) + 1,
                      .strength = strength});
    }
    return made;
  }();
  return rivals;
}
