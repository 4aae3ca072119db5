// Drawings whose root has a type="1001010": the pictures of that row of the monster table.
#include "packer/picture.h"
#include "packer/steps.h"
#include "runtime/core/geometry.h"
#include "runtime/core/value.h"
#include "runtime/svg/svg_reader.h"

namespace {
const std::string MONSTER_FOLDER = "data/img/monster/";

// The poses of a monster, by the keys that the game puts into the names of its pictures.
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

void drawSpecies(const std::string& type, const Ref<Clip>& clip, Packer::Files& files) {
  auto places = std::make_shared<Value::Map>();
  auto save = [&](const std::string& file, const std::string& key, double scale) {
    clip->scaleX = clip->scaleY = scale;
    auto holder = make<Container>();
    holder->addChild(clip);
    Rect box = holder->bounds(holder.get());
    double left = std::floor(box.x), top = std::floor(box.y);
    files[MONSTER_FOLDER + file] =
        pictureOf(holder, {left, top, std::ceil(box.right()) - left, std::ceil(box.bottom()) - top});
    (*places)[key] = Value::object({{"x", int(left)}, {"y", int(top)}});
  };
  auto worn = std::make_shared<Value::Map>();  // by slot, then by pose
  for (auto [label, key] : POSES) {
    clip->gotoAndStop(label);
    save("q/" + type + "_q_" + key + ".png", key, 1);
    for (int slot = 1; slot <= 5; ++slot)
      if (auto mark = below(*clip, "worn_" + std::to_string(slot))) {
        auto& poses = (*worn)[std::to_string(slot)];
        if (poses.none()) poses = std::make_shared<Value::Map>();
        Matrix place = mark->stageMatrix();
        (*poses.map())[key] = Value::object({{"x", std::lround(place.tx)},
                                             {"y", std::lround(place.ty)},
                                             {"rotation", std::lround(std::atan2(place.b, place.a) / DEGREE)}});
      }
  }
  clip->gotoAndStop("stand");
  save("l/" + type + "_l_0.png", "l", 3);
  // Both screens that show it do so at 0.8 but put it where this says: the feet shall stand on 0,0 there.
  for (auto side : {"x", "y"}) (*(*places)["l"].sharedMap())[side] = std::round((*places)["l"][side].num() * 0.8);
  save("ta/" + type + "_ta_0.png", "ta", 2);
  clip->scaleX = clip->scaleY = 1;
  Rect face = clip->bounds(clip.get());
  // Its feet in a card of 188 x 221: in the middle, but wide ones show their face, and tall ones stand lower.
  (*places)["c"] = Value::object({{"x", int(std::max(94 - face.x - face.width / 2, 17 - face.x))},
                                  {"y", int(std::clamp(15 - face.y, 160.0, 165.0))}});
  double side = std::max(face.width, face.height) + 4;
  files[MONSTER_FOLDER + "a/" + type + "_a_0.png"] =
      pictureOf(clip, {face.x - (side - face.width) / 2, face.y - (side - face.height) / 2, side, side});
  files[MONSTER_PLACES + type + ".json"] =
      Value::object({{"imgFix", Value(places)}, {"ornamentFix", Value(worn)}}).json();
}
}  // namespace

void packMonsters(Packer& packer, SvgReader& reader) {
  for (auto& name : reader.classes("monsters")) {
    auto type = reader.attribute(name, "type");
    if (type.empty()) continue;
    packer.add(type, {reader.fingerprint(reader.file(name))}, [=, &reader](Packer::Files& files) {
      reader.forget();
      drawSpecies(type, make<Clip>(reader.read(name)), files);
    });
  }
}
