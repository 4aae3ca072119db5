/*
 * Puts the skill classes through short battles and compares them with the skill table. begin()
 * gets the skill's number as the seed, so that a failure can be repeated. give() and activity()
 * start a cast and runThroughTheShow() plays its show; the checks then read the captured log, the
 * caster's state or the cache of drawn movies.
 */
#include <sstream>

#include "battle/fight.h"
#include "framework/frames/bit_factory.h"
#include "framework/makers.h"
#include "game/tables/skill_row.h"
#include "game/tables/table.h"
#include "runtime/display/art.h"
#include "runtime/system/file.h"

using EverySkill = Fight;

// If a skill had no class, its monsters would silently fight without the skill.
TEST_F(EverySkill, HasAClassAndTableRowAtEveryLevel) {
  constexpr int LAST = 114, UNUSED = 90;
  for (int id = 1; id <= LAST; ++id)
    for (int lv = 1; lv <= BaseSkill::TOP_LEVEL && id != UNUSED; ++lv) {
      auto skill = SkillType::getSkill(id, lv);
      EXPECT_TRUE(skill && skill->cd() > 0 && !skill->des().empty()) << "skill " << id << ", level " << lv;
    }
  // The other direction: a row whose number lies outside 1 to LAST needs a class, too.
  for (auto& [id, row] : Table::monster_skill) EXPECT_TRUE(SkillType::getSkill(Value(id).whole())) << "row " << id;
}

// Also checks the log, because exceptions in handlers, for example about missing art, are only logged.
TEST_F(EverySkill, SurvivesPausesItsCastersDeathAndTheEndOfTheBattle) {
  enum Fate { LEFT_ALONE, KILLED_IN_THE_SHOW, KILLED_AT_WORK, BATTLE_ENDS, NO_ENEMY };
  for (int id : Makers<BaseSkill, int>::ids()) {
    for (auto fate : {LEFT_ALONE, KILLED_IN_THE_SHOW, KILLED_AT_WORK, BATTLE_ENDS, NO_ENEMY}) {
      SCOPED_TRACE("skill " + std::to_string(id) + ", fate " + std::to_string(fate));
      testing::internal::CaptureStderr();
      // The goal is to hold out, so NO_ENEMY can kill all enemies without winning the battle. The
      // 90000 hit points help units to outlast the run.
      begin(R"([{"mid": 1, "team": 1, "x": 260, "ai_search": 2, "hp": 90000}, {"mid": 10001, "team": 1, "x": 120},
                {"mid": 2, "x": 330, "ai_search": 2, "hp": 90000}, {"mid": 3, "x": 400, "y": 650, "hp": 90000},
                {"mid": 4, "x": 500, "ai_search": 2, "hp": 90000, "type": 1006010, "atk_dis": 260}])",
            R"({"winType": [2]})", id);
      auto caster = unit(1);
      // Gives levels from 1 to TOP_LEVEL, spread over the skills.
      auto& skill = give(caster, id, 1 + id % BaseSkill::TOP_LEVEL);
      run(100);
      if (fate == NO_ENEMY)
        for (auto enemy : ground->findMonsByTeam(2)) kill(enemy);
      skill.skillAi();
      skill.activity();
      if (fate == KILLED_IN_THE_SHOW) kill(caster);
      runThroughTheShow();
      run(450);
      pauseFor(400);
      if (fate == KILLED_AT_WORK) kill(caster);
      if (fate == BATTLE_ENDS) ground->escape();
      if (fate == LEFT_ALONE) skill.activity();  // a second cast, while the first may still be active
      // The long run lets effects end, since the last check wants the caster's temporary states
      // undone.
      run(fate == LEFT_ALONE || fate == NO_ENEMY ? 15'000 : 3000);

      auto log = testing::internal::GetCapturedStderr();
      EXPECT_EQ(log.find("【handler】"), log.npos) << log;
      // A dead caster or a stopped battle needn't restore the flags checked below.
      if (caster->dead() || ground->stop) continue;
      EXPECT_TRUE(caster->attackable && caster->visible && !caster->monVo->moveImmune && !caster->monVo->controlImmune);
    }
  }
}

// A movie that is only drawn when it is first shown delays that frame.
TEST_F(EverySkill, ShowsMoviesThatTheBattleHasPrepared) {
  std::vector<std::string> movies;
  std::istringstream catalogue(File::resolve(std::string("app:/") + Art::CATALOGUE).read());
  for (std::string name; catalogue >> name;)
    if (name.starts_with("mov.") || name.starts_with("mon.skill")) movies.push_back(name);
  // Without names, the loops below would pass without checking anything.
  ASSERT_FALSE(movies.empty());

  for (int id : Makers<BaseSkill, int>::ids()) {
    constexpr int ANY_OTHER = 57;  // casts another skill, chosen at random
    if (id == ANY_OTHER) continue;
    begin(R"([{"mid": 1, "team": 1, "x": 260, "ai_search": 2, "hp": 90000}, {"mid": 10001, "team": 1, "x": 120},
              {"mid": 2, "x": 330, "ai_search": 2, "hp": 90000}, {"mid": 3, "x": 400, "y": 650, "hp": 90000}])",
          R"({"winType": [2]})", id);
    auto& skill = give(unit(1), id, 2);
    // Movies cached for earlier skills would hide a gap, so they go first. loadMovies() then gets
    // a second of the main loop, outside the battle's own, to draw what it prepares.
    for (auto& name : movies) BitFactory::removeFrameCollector(name);
    inside.reset();
    ground->loadMovies();
    Loop::stepFor(1000);
    inside.emplace(ground->loop);
    // What has no collector now wasn't prepared. If it has one after the cast, it was drawn while
    // the battle was running.
    auto unprepared = movies;
    std::erase_if(unprepared, BitFactory::hasBitFrameCollector);

    skill.activity();
    runThroughTheShow();
    run(10'000);
    for (auto& name : unprepared)
      EXPECT_FALSE(BitFactory::hasBitFrameCollector(name))
          << "add " << name << " to skill " << id << " in skill_movies.cpp";
  }
}
