/*
 * Builds a battle from short JSON and steps its loop by hand. The first fixture loads the
 * resources and tables for the whole process. begin() merges the defaults with the test's units,
 * starts a BattleGround and enters its loop, which stays entered until `inside` is reset. `ground`
 * is null before begin(), so units and the run functions can be used only after it.
 */
#include "battle/fight.h"

#include "framework/data/object_util.h"
#include "game/centers/session/game.h"
#include "game/tables/table.h"
#include "ui/resources/loader_center.h"
#include "ui/resources/start_resources.h"

namespace {
const char* const UNIT = R"({"type": 1001010, "mode": 2, "level": 1, "team": 2, "hp": 1000, "atk": 100, "spd_mov": 2,
  "spd_atk": 1000, "atk_dis": 80, "ai_search": 0, "skill_1": 0, "skill_2": 0, "y": 600})";
const char* const BATTLE = R"({"time": 600, "battleField": {"fieldMode": true}})";
}  // namespace

Fight::Fight() : ends_(make<Ends>()) {
  static bool loaded = false;
  if (!std::exchange(loaded, true)) {
    startResources();
    // The loader reports through the same counter that later counts battle ends; begin() sets it
    // back to 0.
    LoaderCenter::getIns()->loadTeam("secondload", on<&Ends::add>(ends_.get()));
    for (int i = 0; i < 600 && ends_->count == 0; ++i) Loop::step();
    EXPECT_TRUE(Table::startUp());
  }
  Game::master = make<MasterVo>();
  hitSpace_ = Table::setting.hitSpace;
}

Fight::~Fight() {
  // The battle's loop is left before the ground that owns it is disposed of.
  inside.reset();
  if (ground) ground->dispose();
  Game::master = nullptr;
  Table::setting.hitSpace = hitSpace_;
}

void Fight::begin(const std::string& units, const std::string& more, uint64_t seed) {
  Table::setting.hitSpace = 46;
  auto given = Value::parse(more);
  Value::List mons;
  for (auto& one : Value::parse(units).list()) mons.push_back(ObjectUtil::combineObject({Value::parse(UNIT), one}));
  // Every given unit is listed under side 2, whatever its own "team" says, so teams[0] has them
  // all and records[i] can be matched with mons[i].
  auto side = [&](int team, const Value::List& its) {
    return ObjectUtil::combineObject({Value::object({{"team", team}, {"numMax", 99}, {"mons", its}}), given["side"]});
  };
  auto teams = Value::object({{"teams", Value::List{side(2, mons), side(1, {})}}});
  auto battle = make<BattleVo>();
  battle->buildByObject(ObjectUtil::combineObject({Value::parse(BATTLE), given, teams}));
  auto records = battle->teams[0]->mons;
  begin(battle, seed);
  for (size_t i = 0; i < mons.size(); ++i)
    if (!mons[i]["x"].none()) unit(records[i]->mid)->moveTo(mons[i]["x"].num(), mons[i]["y"].num());
}

void Fight::begin(const Ref<BattleVo>& battle, uint64_t seed) {
  inside.reset();
  if (ground) ground->dispose();
  Loop::step();
  // Cleared only after the old fight is disposed of and the loop stepped, so a late report from it
  // isn't counted.
  ends_->count = 0;
  ground = make<BattleGround>(seed);
  ground->init(battle);
  ground->setAutoSkill(false);
  ground->battleStart(on<&Ends::add>(ends_.get()));
  inside.emplace(ground->loop);
}

void Fight::run(int ms) {
  for (int frames = int(std::lround(ms / InnerLoop::FRAME_MS)); frames > 0; --frames) ground->loop->step();
}

int Fight::runToTheEnd(int mostMs) {
  for (int end = ground->now() + mostMs; !ground->stop && ground->now() < end;) ground->loop->step();
  return ground->winnerTeam;
}

void Fight::runThroughTheShow() {
  for (int i = 0; i < 600 && ground->paused; ++i) ground->loop->step();
  EXPECT_FALSE(ground->paused);
}

BaseSkill& Fight::give(BattleMon* caster, int skill, int lv) {
  // Only an empty first slot is filled first, so a third skill would replace the second.
  auto& slot = caster->skill_1 ? caster->skill_2 : caster->skill_1;
  slot = SkillType::getSkill(skill, lv);
  if (!slot) throw std::runtime_error("there is no skill " + std::to_string(skill));
  slot->init(caster);
  return *slot;
}

BaseSkill& Fight::cast(BattleMon* caster, int skill, int lv) {
  auto& given = give(caster, skill, lv);
  given.startShow = false;
  given.activity();
  return given;
}

void Fight::pauseFor(int ms) {
  ground->pause();
  run(ms);
  ground->resume();
}

int Fight::lostHealth(int mid) const { return unit(mid)->monVo->hpMax - unit(mid)->hp(); }
