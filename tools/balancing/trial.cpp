#include "balancing/trial.h"

#include "battle/field/battle_ground.h"
#include "battle/skills/base_skill.h"
#include "battle/unit/battle_mon.h"
#include "game/model/qel_event.h"

namespace {
constexpr int OPENING_FRAMES = 120;  // length of the opening movie, during which the first units enter
// A simulation is stopped after this multiple of the battle's time limit. Cast shows can make a battle longer than its
// limit.
constexpr int LONGEST = 10;

struct Referee : Object {
  explicit Referee(BattleGround& field) : ground(field) {}
  void over() { endedAt = ground.now(); }
  void cast(const Ref<BaseSkill>& skill) { enemyCasts += skill->mon->team() != BattleTeamVo::PLAYER; }

  void watch() {
    int64_t sum = 0;
    for (auto unit : ground.monsters) sum += unit->hp();
    int now = ground.battleTime.passTime();
    if (std::exchange(life, sum) != sum) changedAt = now;
    lull = std::max(lull, now - changedAt);
  }

  BattleGround& ground;
  int64_t life = 0;
  int endedAt = 0, changedAt = 0, lull = 0, enemyCasts = 0;
};

double lifeShare(const BattleTeamVo& side) {
  double left = 0, all = 0;
  for (auto& unit : side.mons) left += unit->hp, all += unit->hpMax;
  return left / all;
}
}  // namespace

bool Trial::Outcome::sameAs(const Outcome& other) const {
  return won == other.won && seconds == other.seconds && std::ranges::equal(lifeLeft, other.lifeLeft);
}

Trial::Outcome Trial::fight(const Ref<BattleVo>& battle) const {
  auto ground = make<BattleGround>(seed);
  auto referee = make<Referee>(*ground);
  BattleEvent::MONSTER_SKILL.subscribe(on<&Referee::cast>(referee.get()));
  ground->init(battle);
  ground->setAutoSkill(true);
  for (int i = 0; i < OPENING_FRAMES; ++i) ground->loop->step();
  int began = ground->now();
  ground->battleStart(on<&Referee::over>(referee.get()));
  while (!ground->stop && ground->now() < battle->time * 1000 * LONGEST) {
    frameMs > 0 ? Loop::step(frameMs) : ground->loop->step();
    referee->watch();
    if (eachFrame) eachFrame(*ground);
  }
  Outcome outcome{
      .ended = ground->stop,
      .won = ground->winnerTeam == BattleTeamVo::PLAYER,
      .timedOut = ground->battleTime.leftTime() <= 0,
      .seconds = (referee->endedAt - began) / 1000.0,
      .lull = referee->lull / 1000.0,
      .enemyCasts = referee->enemyCasts,
      .lifeLeft = {lifeShare(*battle->getTeam(BattleTeamVo::PLAYER)), lifeShare(*battle->getTeam(BattleTeamVo::ENEMY))},
      .records = ground->battleRecords};
  ground->dispose();
  Loop::step();
  return outcome;
}

// Raises the enemies' hit points after each win and lowers them after each loss. The steps become smaller. A step up
// and a step down differ in size, so that they cancel each other out at the wanted share of wins. The result is the
// mean over the later battles, which reduces the influence of chance.
double lifeForWins(double share, double life, int fights, const std::function<bool(double life, uint64_t seed)>& wins) {
  double sum = 0;
  int early = fights / 3;
  for (int fight = 0; fight < fights; ++fight) {
    life *= std::exp((wins(life, fight + 1) - share) * std::max(3 / (8.0 + fight), 0.04) / std::sqrt(1 - share) / 2);
    if (fight >= early) sum += life;
  }
  return sum / (fights - early);
}
