/*
 * Turns the record of an expedition team into a timed log and reveals as much of it as the clock
 * allows. buildEvents collects the rewards and has LogWriter append the lines; curTag, makeText
 * and makeItem then read them, so it must run first, with team and area set. Spoken lines are
 * stored with their placeholders and the speaker's id, and makeText fills in the names. Rewards
 * are tied to lines by index, so the order of the rewards must stay as it was when the log was
 * written.
 */
#include "game/model/explore_story_vo.h"

#include <array>

#include "framework/drivers/clock_driver.h"
#include "framework/maths/random.h"
#include "game/model/cp.h"
#include "game/model/egg_vo.h"
#include "game/model/explore_area_vo.h"
#include "game/model/explore_team_vo.h"
#include "game/model/face.h"
#include "game/model/master.h"
#include "game/model/monster_vo.h"
#include "game/model/reward_result_vo.h"
#include "game/tables/adventure_rows.h"
#include "game/tables/table.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

namespace {
constexpr int LEFT_OUT = 20015_item;       // the log doesn't mention items of this type
constexpr int FALLBACK = 1001010_monster;  // its lines are used for species without lines of their own

// Names are escaped, because players choose them and the log is markup.
std::string nameOf(const MonsterVo& mon) { return Paster::escape(mon.name()); }

// Writes the lines of one log. Every random choice depends on a numbered seed of the team.
class LogWriter {
 public:
  // Keeps references to the story and its team, so the writer must not outlive them.
  LogWriter(ExploreStoryVo& story, Ref<MonsterVo> leader, Ref<MonsterVo> first, Ref<MonsterVo> second)
      : story_(story), team_(*story.team), all_{std::move(leader), std::move(first), std::move(second)} {}

  void write() {
    int64_t start = team_.startTime(), end = team_.endTime;
    auto& [leader, first, second] = all_;
    say(start + 5, leader, &ExploreTextRow::start, seed(1), Face::LAUGH);
    say(start + 11, member(2), &ExploreTextRow::start, seed(3), Face::SPARKLE);
    narrate(start + 41, lang("探险小队来到了 ") + story_.area->name(), seed(6) < 0.5 ? Face::SPARKLE : -1);
    int count = int(story_.rewards.size());
    for (int i = 0; i < count; ++i) {
      // Spreads the rewards evenly, beginning a minute after the start. With start 0, end 3660 and
      // three rewards, the step is 3600 / 4 = 900, which gives 60, 960 and 1860. Dividing by count
      // + 1 leaves time for the way home after the last one.
      int64_t time = int64_t(std::floor(double(start + 60) + i * double(end - start - 60) / (count + 1)));
      if (seed(i + 34) < 0.4)
        fight(i, time);
      else
        find(i, time);
      // The seed is the one that chose between fight and find. So at an even index a fight is
      // always followed by a rest, but a find only if the seed lies from 0.4 up to 0.5.
      if (i % 2 == 0 && seed(i + 34) < 0.5) rest(i, time);
    }
    say(end - 14, leader, &ExploreTextRow::home, seed(99), Face::RELIEF);
    say(end - 6, member(98), &ExploreTextRow::home, seed(97), Face::LAUGH);
  }

 private:
  double seed(int flag) const { return team_.getSeed(flag); }
  // Picks one of the two who aren't the leader; the same flag always picks the same one.
  const Ref<MonsterVo>& member(int flag) const { return all_[seed(flag) < 0.5 ? 1 : 2]; }
  Ref<MonsterVo> anybody(int flag) const {
    return SeedRandom::element(std::vector(all_.begin(), all_.end()), seed(flag));
  }
  // The role selects the leader's lines (ld) or those of the other members (mb). Comparing
  // pointers is enough, because the speakers are all taken from all_.
  void say(int64_t time, const Ref<MonsterVo>& mon, ExploreStoryVo::Lines kind, double pick, int face) {
    auto role = mon == all_[0] ? "ld" : "mb";
    story_.events.push_back(
        {.time = time, .text = story_.getMonText(*mon, kind, role, pick), .monId = mon->id, .face = face});
  }
  // Leaves monId at 0, so makeText neither replaces placeholders nor adds a speaker. The text must
  // therefore be complete here, with its names already escaped.
  void narrate(int64_t time, std::string text, int face = -1, int itemFlag = -1) {
    story_.events.push_back({.time = time, .text = std::move(text), .itemFlag = itemFlag, .face = face});
  }
  // A monster has no count of its own and is reported as 1.
  std::string numberOf(int i) const {
    auto item = std::dynamic_pointer_cast<ItemVo>(story_.rewards[size_t(i)]);
    return CP::gold(std::to_string(item ? item->num : 1));
  }
  std::string rewardName(int i) const {
    auto& reward = story_.rewards[size_t(i)];
    auto item = std::dynamic_pointer_cast<ItemVo>(reward);
    // The static cast relies on the rewards holding nothing but items and monsters.
    return CP::gold(item ? item->name() : std::static_pointer_cast<MonsterVo>(reward)->name());
  }

  void fight(int i, int64_t time) {
    auto enemy =
        Paster::font(SeedRandom::element(story_.area->enemys().list(), seed(i + 24)).text(), "#ff9a86", {}, true);
    // The two are picked independently, so the same monster may both speak first and be the hero.
    auto fighter = anybody(i + 14), hero = anybody(i + 27);
    auto heroName = CP::lightYellow(nameOf(*hero));
    if (seed(i + 26) < 0.5)
      narrate(time + 4, lang("一群 {0} 突然跳了出来！<br/>与 {1} 发生了战斗！", enemy, enemy), Face::EXCLAMATION);
    else
      narrate(time + 4, lang("探险队找到了 {0} 的巢穴！<br/>与 {1} 发生了战斗！", enemy, enemy), Face::EXCLAMATIONS);
    say(time + 10, fighter, &ExploreTextRow::enemy, seed(i + 25), Face::LAUGH);
    // The seed for the face doesn't depend on i, so all fights of one log end with the same face.
    narrate(time + 57,
            seed(i + 28) < 0.5 ? lang("{0} 击倒了最后一只{1}！", heroName, enemy)
                               : lang("在 {0} 的帮助下，大家打跑了{1}！", heroName, enemy),
            seed(18) < 0.5 ? Face::SPARKLE : -1);
    say(time + 65, hero, &ExploreTextRow::win, seed(i + 31), Face::LAUGH);
    // Passing i as the item flag makes makeItem release the reward once this line is due.
    narrate(time + 67, lang("获得了 {0} 个 {1}", numberOf(i), rewardName(i)), -1, i);
  }

  void find(int i, int64_t time) {
    auto place = Paster::font(SeedRandom::element(story_.area->items().list(), seed(i + 12)).text(), "#9fd4ff");
    narrate(time + 4, lang("发现了一个 ") + place);
    say(time + 57, anybody(i + 14), &ExploreTextRow::find, seed(i + 11),
        seed(21) < 0.5 ? Face::TEAR : Face::EXCLAMATION);
    narrate(time + 65, lang("在 {0} 中找到了 {1} 个 {2}", place, numberOf(i), rewardName(i)), Face::HEART, i);
  }

  // Starts at 85 seconds, because the lines of a fight run until 67 and those of a find until 65.
  void rest(int i, int64_t time) {
    say(time + 85, member(i + 71), &ExploreTextRow::tired, seed(i + 72), seed(133) < 0.5 ? Face::SWEAT : Face::TEAR);
    say(time + 95, all_[0], &ExploreTextRow::inspire, seed(i + 73), Face::SPARKLE);
    if (seed(i + 35) < 0.5) say(time + 105, member(i + 72), &ExploreTextRow::inspired, seed(i + 74), Face::SPARKLE);
  }

  ExploreStoryVo& story_;
  const ExploreTeamVo& team_;
  std::array<Ref<MonsterVo>, 3> all_;  // the leader first
};

// Gives null for a position that the team doesn't fill, so callers must check the result.
Ref<MonsterVo> memberOf(const ExploreTeamVo& team, size_t at) {
  return at < team.monsters.size() ? Master->monster(team.monsters[at]) : nullptr;
}
}  // namespace

void ExploreStoryVo::buildEvents() {
  if (builded) return;
  // Set before the checks below, so a log that stays empty isn't tried again on the next call.
  builded = true;
  auto leader = memberOf(*team, 0), first = memberOf(*team, 1), second = memberOf(*team, 2);
  if (!team->reward || !leader || !first || !second) return;  // without all three monsters, the log stays empty
  // Items come before monsters, and the item flags of the lines count in this order.
  for (auto& item : team->reward->getItems())
    if (item->type != LEFT_OUT) rewards.push_back(item);
  for (auto& mon : team->reward->getMonsters()) rewards.push_back(mon);
  LogWriter(*this, leader, first, second).write();
}

// Takes the lines from the species' own row, or from the FALLBACK row if it has none for this kind
// and role. If the list found is empty, the monster says "...".
std::string ExploreStoryVo::getMonText(const MonsterVo& mon, Lines textType, const std::string& role,
                                       double randomSeed) const {
  auto own = Table::explore_text.find(mon.type);
  Value lines = own ? (own->*textType)[role] : Value();
  if (lines.none()) lines = (Table::explore_text[FALLBACK].*textType)[role];
  return lines.list().empty() ? "..." : SeedRandom::element(lines.list(), randomSeed).text();
}

// Equals events.size() once the whole log is shown, so check it before using it as an index.
int ExploreStoryVo::curTag() const {
  size_t at = 0;
  while (at < events.size() && events[at].time < ClockDriver::timestamp()) ++at;
  return int(at);
}

std::string ExploreStoryVo::makeText(bool all) const {
  // Looks the name up at each call, so spoken lines show a monster's present name. A monster that
  // can't be found gives an empty name.
  auto name = [&](size_t at) {
    auto mon = memberOf(*team, at);
    return mon ? nameOf(*mon) : "";
  };
  std::string log;
  for (auto& line : events) {
    // Stops at the first line that is still to come, so the shown text is always an unbroken
    // beginning of events.
    if (!all && line.time > ClockDriver::timestamp()) break;
    auto text = line.text;
    if (line.monId > 0) {
      auto mon = Master->monster(line.monId);
      auto speaker = mon ? nameOf(*mon) : "";
      // The other one is the member beside the leader who isn't speaking. With monsters 7, 8 and
      // 9, speaker 8 gets the name of 9, while 9 and the leader 7 get that of 8. Index 1 exists,
      // because lines are only written for a full team.
      auto other = team->monsters[1] == line.monId ? name(2) : name(1);
      for (auto& [mark, value] : {std::pair{"{leaderName}", name(0)},
                                  {"{talkerName}", speaker},
                                  {"{mon1Name}", name(1)},
                                  {"{mon2Name}", name(2)},
                                  {"{areaName}", area->name()},
                                  {"{monOtherName}", other}})
        text = Paster::replace(text, mark, value);
      text = Paster::font(speaker + "：" + text, "#f6ffb7");
    }
    log += "[" + Paster::timestampFormat(double(line.time), "hh:mm:ss") + "] " + text + "<br/>";
  }
  return log;
}

// Rewards are announced in the order of their indices, so the last flag reached tells how many to
// return. If the lines with flags 0 and 1 are due, the result is the first two rewards.
std::vector<Ref<Object>> ExploreStoryVo::makeItem(bool all) const {
  int count = 0;
  for (auto& line : events) {
    if (!all && line.time >= ClockDriver::timestamp()) break;
    if (line.itemFlag >= 0) count = line.itemFlag + 1;
  }
  return {rewards.begin(), rewards.begin() + count};
}
