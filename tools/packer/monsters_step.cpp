// Packs the pictures of monsters. They come from drawings whose root has the attribute type, for example
// type="1001010". This is the key of a row in the monster table.
#include <regex>

#include "packer/picture.h"
#include "packer/sources.h"
#include "packer/steps.h"
#include "runtime/core/geometry.h"
#include "runtime/core/log.h"
#include "runtime/core/value.h"
#include "workshop/story_text.h"
#include "workshop/svg/svg_reader.h"

namespace {
const std::string MONSTER_FOLDER = "data/img/monster/", TALKING = "_ta_";
constexpr double TALKING_SCALE = 2;

// The poses of a monster, and how the names of its pictures abbreviate them.
constexpr std::pair<const char*, const char*> POSES[] = {{"egg", "0"},     {"young", "1"}, {"young-walk", "1m"},
                                                         {"stand", "2"},   {"walk", "2m"}, {"ready", "2ab"},
                                                         {"strike", "2a"}, {"cast", "2s"}};

Ref<Node> below(const Container& top, const std::string& name) {
  for (auto& child : top.children()) {
    if (child->name == name) return child;
    if (auto inner = dynamic_cast<Container*>(child.get()))
      if (auto found = below(*inner, name)) return found;
  }
  return nullptr;
}

struct Figure {
  Figure(const Ref<Clip>& clip, double scale) : holder(make<Container>()) {
    clip->scaleX = clip->scaleY = scale;
    holder->addChild(clip);
    Rect box = holder->bounds(holder.get());
    double left = std::floor(box.x), top = std::floor(box.y);
    frame = {left, top, std::ceil(box.right()) - left, std::ceil(box.bottom()) - top};
  }
  Ref<Container> holder;
  Rect frame;
};

void drawSpecies(const std::string& type, const Ref<Clip>& clip, Packer::Files& files) {
  auto places = Value::object({});
  auto save = [&](const std::string& file, const std::string& key, double scale) {
    Figure figure(clip, scale);
    files[MONSTER_FOLDER + file] = pictureOf(figure.holder, figure.frame);
    places.set(key, Value::object({{"x", int(figure.frame.x)}, {"y", int(figure.frame.y)}}));
  };
  auto worn = Value::object({});  // positions of worn equipment, by slot and pose
  for (auto [label, key] : POSES) {
    clip->gotoAndStop(label);
    save("q/" + type + "_q_" + key + ".png", key, 1);
    for (int slot = 1; slot <= 5; ++slot)
      if (auto mark = below(*clip, "worn_" + std::to_string(slot))) {
        auto place = mark->stageMatrix();
        auto name = std::to_string(slot);
        if (worn[name].none()) worn.set(name, Value::object({}));
        worn[name].set(key, Value::object({{"x", std::lround(place.tx)},
                                           {"y", std::lround(place.ty)},
                                           {"rotation", std::lround(std::atan2(place.b, place.a) / DEGREE)}}));
      }
  }
  clip->gotoAndStop("stand");
  save("l/" + type + "_l_0.png", "l", 3);
  // Both screens with this picture draw it at a scale of 0.8, but don't scale its position. So the position is scaled
  // here, and the feet are at 0,0.
  for (auto side : {"x", "y"}) places["l"].set(side, std::round(places["l"][side].num() * 0.8));
  save("ta/" + type + TALKING + "0.png", "ta", TALKING_SCALE);
  clip->scaleX = clip->scaleY = 1;
  Rect face = clip->bounds(clip.get());
  // Position of the feet in a card of 188 × 221: in the middle. Wide monsters are moved so that their face is visible,
  // and tall monsters stand lower.
  places.set("c", Value::object({{"x", int(std::max(94 - face.x - face.width / 2, 17 - face.x))},
                                 {"y", int(std::clamp(15 - face.y, 160.0, 165.0))}}));
  double side = std::max(face.width, face.height) + 4;
  files[MONSTER_FOLDER + "a/" + type + "_a_0.png"] =
      pictureOf(clip, {face.x - (side - face.width) / 2, face.y - (side - face.height) / 2, side, side});
  files[MONSTER_PLACES + type + ".json"] = Value::object({{"imgFix", places}, {"ornamentFix", worn}}).json();
}

// Returns the moods that stories use for each type of monster, and the line where each mood is first used.
std::map<std::string, std::map<std::string, std::string>> moodsIn(const Packer::Path& stories) {
  std::map<std::string, std::map<std::string, std::string>> moods;
  for (auto& story : sources(stories, {".story"}, {}, FLAT))
    for (auto& [line, picture] : StoryText(Packer::read(story)).pictures)
      if (auto mark = picture.find(TALKING); mark != picture.npos && !picture.ends_with("_0"))
        moods[picture.substr(0, mark)].emplace(picture.substr(mark + TALKING.size()),
                                               story.string() + ":" + std::to_string(line));
  return moods;
}

// Returns the drawing in another mood: "face-sad" is renamed to "face", and the usual "face" to "face-calm".
std::string inMood(std::string svg, const std::string& mood) {
  const std::regex changed("(id=\"[^\"]+)-" + mood + '"');
  for (std::smatch found; std::regex_search(svg, found, changed);) {
    auto id = found[1].str();
    if (auto calm = svg.find(id + '"'); calm != svg.npos) svg.insert(calm + id.size(), "-calm");
    svg.erase(svg.find(id + "-" + mood) + id.size(), mood.size() + 1);
  }
  return svg;
}

// Draws a monster in a mood other than calm. Stories use a picture's width and lower edge to scale and place it. So all
// moods get the width and lower edge of the calm picture. Otherwise the monster would grow or jump when its mood
// changes.
std::string drawMood(const Ref<Clip>& clip, const Ref<Clip>& calm) {
  for (auto& one : {clip, calm}) one->gotoAndStop("stand");
  Figure figure(clip, TALKING_SCALE);
  Rect frame = Figure(calm, TALKING_SCALE).frame;
  double top = std::min(frame.y, figure.frame.y);
  return pictureOf(figure.holder, {frame.x, top, frame.width, frame.bottom() - top});
}

// Reports species without a drawing. The usual reason is a typo in the drawing's type, so the message also lists types
// that aren't species.
void checkMissingDrawings(const Packer::Path& table, const std::map<std::string, std::string>& drawings) {
  auto species = exists(table) ? Value::parse(Packer::read(table), table.string())["datas"] : Value();
  if (!species.map()) return;  // already reported
  std::string others;
  for (auto& [type, file] : drawings)
    if (species[type].none()) others += "; " + file + " has " + type + ", which is no species";
  for (auto& [type, row] : species.map()->rows())
    if (!drawings.contains(type))
      logLine(table.string(), "datas." + type + ": no drawing in content/art/monsters has this type" + others);
}
}  // namespace

void packMonsters(Packer& packer, SvgReader& reader) {
  auto named = moodsIn(packer.content / "stories");
  std::map<std::string, std::string> drawings;  // by type
  for (auto& name : reader.classes("monsters")) {
    auto type = reader.attribute(name, "type"), file = reader.file(name);
    if (type.empty()) continue;
    if (auto [drawn, fresh] = drawings.emplace(type, file); !fresh) {
      logLine(file + ": its type", type, "is already used by", drawn->second);
      continue;
    }
    packer.add(type, {reader.fingerprint(file)}, [=, &reader](Packer::Files& files) {
      reader.forget();
      drawSpecies(type, make<Clip>(reader.read(name)), files);
    });
    for (auto& [mood, place] : named[type]) {
      auto svg = Packer::read(file), changed = inMood(svg, mood);
      if (changed == svg) {
        logLine(file + ": has no face-" + mood + ", which", type + "_" + mood, "needs in", place);
        continue;
      }
      auto picture = MONSTER_FOLDER + "ta/" + type + TALKING + mood + ".png";
      packer.add(type + " " + mood, {reader.fingerprint(file)}, [=, &reader](Packer::Files& files) {
        reader.forget();
        files[picture] = drawMood(make<Clip>(reader.readText(changed, file)), make<Clip>(reader.read(name)));
      });
    }
  }
  checkMissingDrawings(packer.content / "tables/monster_info.json", drawings);
}
