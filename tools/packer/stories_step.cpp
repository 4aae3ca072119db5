// Converts the stories to scripts, a project file and a file list in FenLore/. Runs after the steps for pictures and
// sounds, because it checks that those in the stories exist.
#include <algorithm>

#include "game/model/task_vo.h"
#include "game/tables/table_source.h"
#include "game/tables/value_path.h"
#include "packer/sources.h"
#include "packer/steps.h"
#include "runtime/core/lists.h"
#include "runtime/core/log.h"
#include "story/story_files.h"
#include "workshop/similar_names.h"
#include "workshop/story_text.h"

namespace {
using Paths = std::map<std::string, std::string>;  // by base name

std::string baseName(const std::string& path) { return Packer::Path(path).stem().string(); }

// Returns the name that stories use for a picture: pictures of characters lose the prefix "chara_".
std::string asWritten(const std::string& picture) {
  constexpr std::string_view FIGURE = "chara_";
  return picture.substr(picture.starts_with(FIGURE) ? FIGURE.size() : 0);
}

Paths filesIn(const Packer& packer, std::initializer_list<const char*> folders) {
  Paths paths;
  for (auto& path : packer.files())
    for (auto folder : folders)
      if (Packer::Path(path).parent_path() == folder) paths[baseName(path)] = path;
  return paths;
}

class StoryPacker {
 public:
  StoryPacker(const Packer& packer, Packer::Files& out)
      : packer_(packer),
        out_(out),
        pictures_(filesIn(packer, {"data/img/bg", "data/img/story", "data/img/monster/ta"})),
        sounds_(filesIn(packer, {"data/snd/bgm", "data/snd/effect", "data/snd/voice"})) {}

  void pack(const Packer::Path& source) {
    auto text = readText(source).value_or("");
    checkMissingGlyphs(source, text);
    StoryText story(text);
    need(story, story.pictures, pictures_, "img");
    need(story, story.sounds, sounds_, "snd");
    std::ranges::stable_sort(story.faults, {}, &StoryText::Line::number);
    for (auto& [number, text] : story.faults) logLine(source.string() + ":" + std::to_string(number) + ":", text);
    auto name = baseName(source);
    list(name, save("scripts/" + name, story.script), "script", story.flags);
  }

  void finish(const Packer::Path& project) {
    save(StoryFiles::PROJECT, Value::parse(Packer::read(project), project.string()));
    Value::List files;
    for (auto& [name, entry] : listed_) files.push_back(entry);
    save(StoryFiles::FILE_LIST, Value::object({{"files", files}}));
  }

 private:
  void list(const std::string& name, const std::string& src, const char* type, const Value& para = Value::object({})) {
    listed_[name] = Value::object({{"name", name}, {"src", src}, {"type", type}, {"para", para}});
  }
  void need(StoryText& story, const std::vector<StoryText::Line>& names, const Paths& paths, const char* type) {
    std::string kind = type == std::string("img") ? "picture " : "sound ";
    for (auto& [number, name] : names) {
      auto species = name.substr(0, name.find("_ta_"));  // the talking picture of a monster is called TYPE_ta_MOOD
      if (auto path = paths.find(name); path != paths.end())
        list(name, path->second, type);
      else if (species == name)
        story.faults.push_back(
            {number, "there is no " + kind + asWritten(name) +
                         suggestion(asWritten(name), each(paths, [](auto& path) { return asWritten(path.first); }))});
      else if (!packer_.hasErrorAbout(species))
        story.faults.push_back({number, "there is no monster " + species});
    }
  }
  std::string save(const std::string& name, const Value& value) {
    auto path = "FenLore/" + name + ".json";
    out_[path] = value.json();
    return path;
  }

  const Packer& packer_;
  Packer::Files& out_;
  Paths pictures_, sounds_;
  std::map<std::string, Value> listed_;
};

// True if at least one path through the story accepts the quest. The last answer on the path counts.
bool canAccept(const Value& script) {
  auto& steps = script["exps"].list();
  std::map<std::string, size_t> tags;
  for (size_t at = 0; at < steps.size(); ++at)
    if (steps[at]["key"].text() == "tag") tags[steps[at]["para"]["tag"].text()] = at;
  std::set<std::pair<size_t, bool>> known;                // visited steps, and whether the quest is accepted there
  std::vector<std::pair<size_t, bool>> open{{0, false}};  // paths that must still be followed
  while (!open.empty()) {
    auto [at, accepted] = open.back();
    open.pop_back();
    if (!known.emplace(at, accepted).second) continue;
    if (at >= steps.size()) {
      if (accepted) return true;
      continue;
    }
    auto key = steps[at]["key"].text();
    auto& para = steps[at]["para"];
    auto answer = para["eventData"].text();
    if (answer == "true" || answer == "false" || answer.find("receiveTask") != answer.npos)
      accepted = answer != "false";
    if (key == "option")
      for (auto& one : para["options"].list()) open.emplace_back(tags[one["tag"].text()], accepted);
    else
      open.emplace_back(key == "end" ? steps.size() : key == "jump" ? tags[para["tag"].text()] : at + 1, accepted);
  }
  return false;
}

// Reports quests whose story never accepts them: they would be offered again at each tap. Quests of bonds are accepted
// unless the player declines them.
void checkQuestOffers(const Packer::Path& stories, const Packer::Path& tables) {
  eachAt(readTable(tableFolder(tables.string()), "task_info"), "datas.*", [&](Value& quest, const std::string& place) {
    auto& offer = quest["startStep"];
    if (offer["position"].text().empty() || quest["type"].whole() == TaskType::ENTANGLE_TASK) return;
    auto name = offer["story"].text();
    if (name.empty())
      return logLine((tables / "task_info.json").string(),
                     place + ".startStep: players can't accept the quest without a story");
    auto file = stories / (name + ".story");
    if (!exists(file)) return;  // already reported
    StoryText story(Packer::read(file));
    if (story.faults.empty() && !canAccept(story.script))
      logLine(file.string() + ":1: players can't accept", place.substr(place.find('.') + 1) + ",",
              "which is offered here: begin with the line \"event true\", and end before those with \"event false\"");
  });
}
}  // namespace

void packStories(Packer& packer) {
  auto from = packer.content / "stories";
  auto made = packer.files();
  std::vector<std::string> ingredients(made.begin(), made.end());
  auto written = Packer::digest(from);
  ingredients.push_back(written);
  packer.add("all", ingredients, [=, &packer](Packer::Files& files) {
    StoryPacker stories(packer, files);
    for (auto& source : sources(from, {".story", "project.json"}, "stories are .story, see docs/stories.md", FLAT))
      if (source.extension() == ".story") stories.pack(source);
    stories.finish(from / "project.json");
  });
  if (packer.otherStepsFailed("stories")) return;  // the table of quests, which is read below, may be faulty
  auto tables = packer.content / "tables";
  packer.add("offers", {written, Packer::digest(tables / "task_info.json")},
             [=](Packer::Files&) { checkQuestOffers(from, tables); });
}
