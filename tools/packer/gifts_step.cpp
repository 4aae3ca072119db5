// Some pictures show rewards. This step compares them with the rewards in the tables, and reports drawings that
// must be changed. It writes no files.
#include <set>

#include "game/tables/value_path.h"
#include "packer/steps.h"
#include "runtime/core/log.h"
#include "runtime/core/xml.h"
#include "ui/texts/paster.h"

namespace fs = std::filesystem;

namespace {
enum class Parts { WORDS, THINGS_TOO };

// Returns the texts of a drawing in their order. With THINGS_TOO, also the parts that the drawing uses: "#coin ×500".
std::string textsOf(const XmlNode& drawing, Parts what) {
  std::string all;
  for (auto& child : drawing.children) {
    if (child.name == "defs") continue;
    auto part = what == Parts::THINGS_TOO && child.name == "use" ? child.attribute("href") : "";
    if (part.starts_with('#')) all += part + " ";
    if (child.name == "text") all += child.text + " ";
    all += textsOf(child, what);
  }
  return all;
}

std::string times(int number) { return "×" + std::to_string(number) + " "; }

std::string textsFor(const Value& reward, Parts what) {
  std::string all;
  auto add = [&](const std::string& part, int number) {
    if (number > 0) all += (what == Parts::THINGS_TOO ? part + " " : "") + times(number);
  };
  for (auto [kind, part] : {std::pair{"money", "#coin"}, {"ke", "#gem"}, {"ti", "#leaf"}, {"exp", "#exp"}})
    add(part, reward[kind].whole());
  for (auto& item : reward["items"].list()) add("#item" + item["type"].text(), item["num"].whole());
  eachAt(reward, "rewards.*.items.*.name", [&](Value& item, const std::string&) {  // name: "type,least,most"
    auto words = Paster::split(item.text(), ",");
    add("#item" + words.at(0).text(), words.at(1).whole());
  });
  return all;
}

void checkPicture(Packer& packer, const fs::path& picture, const fs::path& rules, const std::string& given,
                  std::string (*read)(const XmlNode&)) {
  auto svg = Packer::read(picture);
  packer.add(picture.filename().string(), {svg, given}, [=](Packer::Files&) {
    auto drawing = readXml(svg, picture.string());
    if (auto shown = drawing ? read(*drawing) : given; shown != given)
      logLine(picture.string() + ": shows \"" + shown + "\", but " + rules.string() + " gives \"" + given + "\"");
  });
}

// Checks the pictures that show the association's rewards for the damage to a boss.
void checkBossPictures(Packer& packer) {
  constexpr int TEN_THOUSAND = 10'000;
  auto rules = packer.content / "tables/house_rules.json", bosses = packer.content / "tables/boss_info.json";
  std::string given;
  auto all = Value::parse(Packer::read(rules), rules.string());
  if (all.none()) return;  // already reported
  for (auto& step : all["boss"]["byDamage"].list()) {
    auto damage = Value(step["damage"].num() / TEN_THOUSAND);
    given += damage.flag() ? "伤害满 " + damage.text() + " 万 " : "敲过就有 ";
    given += textsFor(step["reward"], Parts::THINGS_TOO);
  }
  std::set<fs::path> names;  // several bosses use the same picture
  eachAt(Value::parse(Packer::read(bosses), bosses.string()), "boss.*.rewardImg",
         [&](Value& file, const std::string&) { names.insert(fs::path(file.text() + ".svg").filename()); });
  for (auto& name : names)
    // Skips missing pictures, because the table check reports them.
    if (auto picture = packer.content / "pictures/boss" / name; exists(picture))
      checkPicture(packer, picture, rules, given, [](auto& drawing) { return textsOf(drawing, Parts::THINGS_TOO); });
}

void checkDailyPictures(Packer& packer) {
  auto table = packer.content / "tables/activity_info.json";
  std::string given;
  auto all = Value::parse(Packer::read(table), table.string());
  auto days = all["dailyCheck"].map();
  if (!days) return;  // already reported by the step for tables
  for (auto& [day, reward] : days->rows())
    given += "day" + std::to_string(Value(day).whole() + 1) + " " + textsFor(reward, Parts::WORDS);
  checkPicture(packer, packer.content / "pictures/days.svg", table, given, [](auto& sheet) {
    std::string all;
    for (auto& day : sheet.children)  // skips elements that drawing programs have added
      if (auto id = day.attribute("id"); id.starts_with("day")) all += id + " " + textsOf(day, Parts::WORDS);
    return all;
  });
}
}  // namespace

void checkGiftPictures(Packer& packer) {
  if (packer.hasErrorAbout((packer.content / "tables").string())) return;  // a table may be unreadable
  checkBossPictures(packer);
  checkDailyPictures(packer);
}
