#pragma once
// The eighteen attributes that equipment, bonds, costumes, monsters and battle units have in common. They can be read
// as fields or by name.
#include <array>
#include <string_view>

struct Abilities {
  bool operator==(const Abilities&) const = default;

  double atk = 0, def = 0, hp = 0, dex = 0;
  double crit = 0;           // chance of a critical hit, percent
  double atkSpd = 0;         // attack speed, percent
  double atkVim = 0;         // life steal, percent
  double selfCure = 0;       // own hit points restored at intervals
  double apCostSave = 0;     // action points saved when the monster is ordered to move
  double deadBoom = 0;       // damage of the explosion when the monster dies
  double atkStun = 0;        // chance to stun or freeze on attack, percent
  double defStun = 0;        // chance to stun or freeze the attacker when hit, percent
  double atkPoi = 0;         // chance to poison, percent
  double atkPoiDmg = 0;      // poison damage per second
  double skillCooldown = 0;  // reduction of skill cooldowns, percent
  double sunFire = 0;        // damage of the aura to enemies nearby
  double moonHeal = 0;       // hit points that the aura restores to allies nearby
  double thorns = 0;         // share of the damage that is returned to the attacker, percent

  struct Named {
    std::string_view name;
    double Abilities::*value;
  };
  static const std::array<Named, 18> EQUIP_PARAS;  // in the order that texts and records use

  static const Named* find(std::string_view name) {
    for (auto& one : EQUIP_PARAS)
      if (one.name == name) return &one;
    return nullptr;
  }
  double get(std::string_view name) const {  // returns 0 if the name is unknown
    auto one = find(name);
    return one ? this->*one->value : 0;
  }
};

inline constexpr std::array<Abilities::Named, 18> Abilities::EQUIP_PARAS{{
    {"atk", &Abilities::atk},
    {"def", &Abilities::def},
    {"hp", &Abilities::hp},
    {"dex", &Abilities::dex},
    {"crit", &Abilities::crit},
    {"atkSpd", &Abilities::atkSpd},
    {"atkVim", &Abilities::atkVim},
    {"selfCure", &Abilities::selfCure},
    {"apCostSave", &Abilities::apCostSave},
    {"deadBoom", &Abilities::deadBoom},
    {"atkStun", &Abilities::atkStun},
    {"defStun", &Abilities::defStun},
    {"atkPoi", &Abilities::atkPoi},
    {"atkPoiDmg", &Abilities::atkPoiDmg},
    {"skillCooldown", &Abilities::skillCooldown},
    {"sunFire", &Abilities::sunFire},
    {"moonHeal", &Abilities::moonHeal},
    {"thorns", &Abilities::thorns},
}};
