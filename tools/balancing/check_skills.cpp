// Measures the worth of skills. Two equal teams of three fight, and one monster has the skill. The worth is the
// percentage by which the opponents' hit points must be raised so that they win half of the fights.
#include "autoplay/table_battles.h"
#include "balancing/checks.h"
#include "balancing/trial.h"
#include "battle/field/battle_ground.h"
#include "battle/skills/base_skill.h"
#include "battle/unit/battle_mon.h"
#include "framework/maths/random.h"
#include "game/centers/session/game.h"
#include "game/model/game_math.h"
#include "game/tables/monster_row.h"
#include "game/tables/skill_row.h"
#include "game/tables/table.h"
#include "runtime/core/random_source.h"

namespace {
constexpr int LEVEL = 15, FIRST_HELPER_MID = 10001;
constexpr int CAST_AFTER = 8000;  // ms after which the player casts a ready skill by hand
constexpr double WORTHLESS = 2, DECISIVE = 40;
// Skills whose worth doesn't show in such battles. A dash and a taunt are useful only with orders or in unequal teams,
// and the barrels are made for enemies.
constexpr int BEYOND_DUELS[] = {5, 21, 47};

// Returns the species that has the skill, or else the first enemy with it. Another species wouldn't do, because skills
// are made for monsters that attack either from near or from far.
int speciesWith(int skill) {
  for (auto row : Table::monster_infoArr)
    if (row->skill_1 == skill || row->skill_2 == skill) return row->type;
  for (auto& battle : TableBattle::all())
    for (auto& unit : battle.record["teams"][0]["mons"].list())
      if (unit["skill_1"] == skill) return unit["type"].whole();
  return 0;
}

Value side(int team, const std::vector<int>& types, int skill) {
  Value::List mons;
  for (int type : types) {
    int place = int(mons.size());
    auto& unit = mons.emplace_back(Value::object({{"type", type}, {"level", LEVEL}, {"mode", 2}, {"team", team}}));
    for (auto& [key, value] : {std::pair<const char*, Value>{"autoValue", true},
                               {"crit", 0},
                               {"teamPos", place},
                               {"mid", skill && place ? FIRST_HELPER_MID + place - 1 : 0},
                               {"skill_1", place == 0 ? skill : 0},
                               {"skill_1_lv", 1},
                               {"skill_2", 0}})
      unit.set(key, value);
  }
  return Value::object({{"team", team}, {"numMax", 3}, {"mons", mons}});
}

Ref<BattleVo> duel(int skill, int bearer, double life, uint64_t seed) {
  seedRandom(seed);
  std::vector types{bearer};
  for (auto row : Random::randomArr(Table::monster_infoArr))
    if (!row->hideLib && types.size() < 3 && row->star == Table::monster_info[bearer].star) types.push_back(row->type);
  auto battle = make<BattleVo>();
  battle->buildByObject(Value::object(
      {{"time", GameMath::normalBattleTime()},
       {"battleField", Value::object({{"fieldMode", true}})},
       {"teams", Value::List{side(BattleTeamVo::ENEMY, types, 0), side(BattleTeamVo::PLAYER, types, skill)}}}));
  auto own = battle->getTeam(BattleTeamVo::PLAYER);
  own->ap = own->apMax = GameMath::apByLevel(LEVEL);
  for (auto& unit : battle->getTeam(BattleTeamVo::ENEMY)->mons) unit->hp = unit->hpMax = int(unit->hp * life);
  return battle;
}

struct SkillCaster {  // counts the casts, and casts the skill if the monster doesn't
  void operator()(BattleGround& ground) {
    auto bearer = ground.findMonByMid(ground.vo->getTeam(BattleTeamVo::PLAYER)->mons[0]->mid);
    if (!bearer || !bearer->skill_1 || ground.paused) return;
    bool ready = bearer->skill_1->cder.cooldown();
    casts += std::exchange(wasReady, ready) && !ready;
    if (!ready) readySince = ground.battleTime.passTime();
    if (ground.battleTime.passTime() - readySince > CAST_AFTER) ground.useSkill(*bearer->skill_1);
  }
  int casts = 0, readySince = 0;
  bool wasReady = true;
};

struct Result {
  double evenLife = 1, casts = 0, lull = 0;
  bool ended = true;
};

Result resultOf(int skill, int bearer, int fights) {
  Result result;
  result.evenLife = lifeForWins(0.5, 1, fights, [&](double life, uint64_t seed) {
    SkillCaster caster;
    auto outcome = Trial{.seed = seed, .eachFrame = std::ref(caster)}.fight(duel(skill, bearer, life, seed));
    result.casts += double(caster.casts) / fights;
    result.lull = std::max(result.lull, outcome.lull);
    result.ended &= outcome.ended;
    return outcome.won;
  });
  return result;
}

Finding checkSkill(int skill, int fights) {
  // Factor for the opponents' hit points that makes the fights even without the skill. By species and number of fights.
  static std::map<std::pair<int, int>, double> evenWithout;
  Finding finding;
  Game::master = make<MasterVo>();
  int bearer = speciesWith(skill);
  if (!bearer || !SkillType::getSkill(skill)) {
    finding.print("%3d", skill);
    finding.fault(bearer ? "it has no class" : "no species and no enemy has it");
    return finding;
  }
  auto& without = evenWithout[{bearer, fights}];
  if (without == 0) without = resultOf(0, bearer, fights).evenLife;
  auto with = resultOf(skill, bearer, fights);
  double worth = (with.evenLife / without - 1) * 100;
  if ((worth < WORTHLESS || worth > DECISIVE) && fights < SURE) return checkSkill(skill, SURE);
  finding.print("%3d worth %3.0f, %.1f casts of %2d AP, lull %4.1f s, on %d  %s", skill, worth, with.casts,
                SkillType::getSkill(skill)->cost(), with.lull, bearer, BaseSkill::getName(skill).c_str());
  if (!with.ended) finding.fault("a fight with it doesn't end");
  if (worth < WORTHLESS && !std::ranges::count(BEYOND_DUELS, skill)) finding.fault("worthless");
  if (worth > DECISIVE) finding.fault("it decides every fight");
  return finding;
}
}  // namespace

Jobs checkSkills(const Options& options) {
  Jobs jobs;
  for (auto& [id, row] : Table::monster_skill)
    if (options.includes(id))
      jobs.push_back([skill = Value(id).whole(), options] { return checkSkill(skill, options.fights); });
  return jobs;
}
