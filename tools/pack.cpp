// Packs content/ into the files that the game reads: tool_pack CONTENT OUT
// Each step looks after one folder, does only what is out of date, and returns how many faults it met. A fault never
// stops the rest: the game should start with whatever is sound.
#include <atomic>
#include <chrono>
#include <filesystem>
#include <iostream>
#include <set>
#include <sstream>
#include <thread>

#include "game/tables/table_check.h"
#include "runtime/art.h"
#include "runtime/art_class.h"
#include "runtime/bitmap.h"
#include "runtime/codec.h"
#include "runtime/file.h"
#include "runtime/log.h"
#include "runtime/svg/svg_reader.h"
#include "runtime/synth/sound_book.h"
#include "runtime/value.h"
#include "ui/resources/stored_form.h"
#include "ui/texts/lang.h"
#include "ui/texts/lang_center.h"

namespace fs = std::filesystem;

namespace {

fs::file_time_type changed = fs::file_time_type::min();  // the packer itself

fs::file_time_type newest(const fs::path& folder) {
  auto latest = changed;
  if (!fs::exists(folder)) return latest;
  for (auto& entry : fs::recursive_directory_iterator(folder)) latest = std::max(latest, entry.last_write_time());
  return latest;
}

bool upToDate(const fs::path& file, fs::file_time_type since) {
  return fs::exists(file) && fs::last_write_time(file) > since;
}

// Art packages: each folder of content/art becomes the file ui/NAME.
int packArtFolders(const fs::path& content, const fs::path& out) {
  auto since = newest(content / "art");
  SvgReader reader((content / "art").string());
  for (auto& package : reader.packages()) {
    auto file = out / "ui" / package;
    if (upToDate(file, since)) continue;
    NamedArt classes;
    for (auto& name : reader.classes(package, true)) classes.emplace_back(name, reader.read(name));
    File::at(file.string()).write(packArt(classes));
  }
  return reader.faults();
}

// ---- pictures that the game loads by path ----

constexpr double FINE = 2;           // pixels a design pixel, for sharp pictures on fine screens;
constexpr double LARGE = 300 * 300;  // above that many design pixels, one is enough

// What a node shows inside the box.
void savePicture(const fs::path& file, const Ref<Node>& node, const Rect& box) {
  double density = box.width * box.height > LARGE ? 1 : FINE;
  auto pixels = std::make_shared<Pixels>(int(std::ceil(box.width * density)), int(std::ceil(box.height * density)));
  Bitmap picture(pixels, density);
  picture.draw(node, {1, 0, 0, 1, -box.x, -box.y}, true);
  File::at(file.string()).write(encodePng(picture));
}

void saveSheet(const fs::path& folder, const std::string& patterns, const Ref<const ArtClass>& art) {
  auto all = make<Clip>(art);
  for (auto& one : all->children()) one->visible = false;
  std::istringstream words(patterns);
  for (std::string pattern; words >> pattern;) {
    auto equals = pattern.find('=');
    double scale = equals == pattern.npos ? 1 : std::atof(pattern.c_str() + equals + 1);
    pattern.resize(std::min(equals, pattern.size()));
    auto star = pattern.find('*');
    if (star == pattern.npos || !(scale > 0)) throw std::runtime_error("pictures= must be like \"item/item_*.png=.5\"");
    auto holder = make<Container>();
    holder->addChild(all);
    all->scaleX = all->scaleY = scale;
    for (auto& one : all->children()) {
      if (one->name.empty()) continue;
      one->visible = true;
      savePicture(folder / (pattern.substr(0, star) + one->name + pattern.substr(star + 1)), holder,
                  Matrix{scale, 0, 0, scale, 0, 0} * art->page);
      one->visible = false;
    }
  }
}

// What it draws meanwhile shows its words in traditional Chinese.
struct Traditional {
  explicit Traditional(const fs::path& content) {
    auto center = LangCenter::getInstance();
    center->autoStart();
    auto table = (content / "texts" / "lang.xml").string();
    if (auto rows = center->langDic.empty() ? readXml(File::at(table).read(), table) : std::nullopt)
      center->loadXMLList(*rows);
  }
  ~Traditional() { LangCenter::getInstance()->startUp(); }
  static bool changes(const ArtClass& art) {
    return std::any_of(art.children.begin(), art.children.end(), [](auto& child) {
      return (child.text && lang(child.text->text) != child.text->text) || (child.clip && changes(*child.clip));
    });
  }
};

// content/pictures/item/item_1.png.svg becomes data/img/item/item_1.png. A drawing whose root says
// pictures="item/item_*.png item/s/item_*_s.png=.5" gives one for each thing in it that has an id, in these sizes.
int packPictures(const fs::path& content, const fs::path& out) {
  auto from = content / "pictures";
  if (!fs::exists(from)) return 0;
  auto since = newest(content / "art"), wordsSince = std::max(since, newest(content / "texts"));
  std::unique_ptr<SvgReader> reader;
  for (auto& entry : fs::recursive_directory_iterator(from)) {
    if (entry.path().extension() != ".svg") continue;
    auto folder = out / "data" / "img";
    auto file = folder / fs::relative(entry.path(), from).replace_extension();
    auto svg = File::at(entry.path().string()).read();
    bool words = svg.find("<text") != svg.npos;
    if (upToDate(file, std::max(words ? wordsSince : since, entry.last_write_time()))) continue;
    if (!reader) {
      reader = std::make_unique<SvgReader>((content / "art").string());
      for (auto& package : reader->packages()) Art::loadFolder(package, (content / "art" / package).string());
    }
    auto art = reader->readText(svg, entry.path().string());
    auto patterns = reader->rootAttribute("pictures");
    auto save = [&](const fs::path& to) {
      if (patterns.empty())
        savePicture(to / fs::relative(file, folder), make<Clip>(art), art->page);
      else
        saveSheet(to, patterns, art);
    };
    if (art->page.empty()) {
      logLine(entry.path().string() + ": a picture needs a viewBox");
      continue;
    }
    if (words)
      if (Traditional speaking(content); speaking.changes(*art))
        save(folder / Language::TraditionalChinese);  // where LangCenter::picture looks
    save(folder);
    if (!patterns.empty()) File::at(file.string()).write("");  // its date tells when
  }
  return reader ? reader->faults() : 0;
}

// The poses of a monster, by the keys that the game puts into the names of its pictures.
constexpr std::pair<const char*, const char*> POSES[] = {{"egg", "0"},     {"young", "1"}, {"young-walk", "1m"},
                                                         {"stand", "2"},   {"walk", "2m"}, {"ready", "2ab"},
                                                         {"strike", "2a"}, {"cast", "2s"}};

// Where its pictures lie, seen from its feet, is kept beside them: the tables want it.
fs::path placesOf(const fs::path& out, const std::string& type) {
  return out / "data" / "img" / "monster" / "places" / (type + ".json");
}

Ref<Node> below(const Container& top, const std::string& name) {
  for (auto& child : top.children()) {
    if (child->name == name) return child;
    if (auto inner = dynamic_cast<Container*>(child.get()))
      if (auto found = below(*inner, name)) return found;
  }
  return nullptr;
}

// Drawings whose root has a type="1001010": the pictures of that row of the monster table.
int packMonsters(const fs::path& content, const fs::path& out) {
  SvgReader reader((content / "art").string());
  auto parts = newest(content / "art" / "parts");
  auto folder = out / "data" / "img" / "monster";
  for (auto& name : reader.classes("monsters")) {
    auto type = reader.attribute(name, "type");
    if (type.empty() || upToDate(placesOf(out, type), std::max(parts, fs::last_write_time(reader.file(name)))))
      continue;
    auto clip = make<Clip>(reader.read(name));
    auto places = std::make_shared<Value::Map>();
    auto save = [&](const std::string& file, const std::string& key, double scale) {
      clip->scaleX = clip->scaleY = scale;
      auto holder = make<Container>();
      holder->addChild(clip);
      Rect box = holder->bounds(holder.get());
      double left = std::floor(box.x), top = std::floor(box.y);
      savePicture(folder / file, holder, {left, top, std::ceil(box.right()) - left, std::ceil(box.bottom()) - top});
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
                                               {"rotation", std::lround(std::atan2(place.b, place.a) * 180 / M_PI)}});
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
    savePicture(folder / "a" / (type + "_a_0.png"), clip,
                {face.x - (side - face.width) / 2, face.y - (side - face.height) / 2, side, side});
    File::at(placesOf(out, type).string())
        .write(Value::object({{"imgFix", Value(places)}, {"ornamentFix", Value(worn)}}).json());
  }
  return reader.faults();
}

// ---- tables ----

Value settings(const fs::path& content) {
  auto file = content / "settings.json";
  return Value::parse(File::at(file.string()).read(), file.string());
}

// What tables leave to the drawings: where a monster's pictures lie and where it wears what.
void completeMonster(const std::string& type, Value& row, const fs::path& out) {
  auto places = File::at(placesOf(out, type).string());
  if (!places.exists()) return;
  auto known = Value::parse(places.read());
  for (auto field : {"imgFix", "ornamentFix"})
    if (row[field].none()) (*row.sharedMap())[field] = known[field];
}

// A worn thing lies with its middle on its place, unless the table says otherwise.
void completeItem(const std::string&, Value& row, const fs::path&) {
  auto& place = row["position"];
  if (!place.map() || place["floatX"].num() != 0 || place["floatY"].num() != 0) return;
  constexpr double HALF = 48;  // of the picture
  double scale = place["scale"].num(1) * HALF, turn = place["rotation"].num() * M_PI / 180;
  (*place.sharedMap())["floatX"] = std::round(scale * (std::sin(turn) - std::cos(turn)));
  (*place.sharedMap())["floatY"] = std::round(-scale * (std::sin(turn) + std::cos(turn)));
}

std::string tableSource(const fs::path& name) { return "data/table/" + name.string(); }

// content/tables/NAME becomes data/table/NAME, which lies enciphered under another path.
int packTables(const fs::path& content, const fs::path& out) {
  auto from = content / "tables";
  if (!fs::exists(from)) return 0;
  int faults = 0;
  auto key = settings(content)["textKey"].text();
  for (auto& entry : fs::directory_iterator(from)) {
    auto name = entry.path().filename();
    auto complete = name == "monster_info.json" ? completeMonster : name == "item_info.json" ? completeItem : nullptr;
    auto since = complete ? newest(out / "data" / "img" / "monster" / "places") : changed;
    auto file = out / StoredForm::path(tableSource(name));
    since = std::max(since, fs::last_write_time(content / "settings.json"));
    if (upToDate(file, std::max(since, entry.last_write_time()))) continue;
    auto text = File::at(entry.path().string()).read();
    if (name.extension() == ".json") {
      auto table = Value::parse(text, entry.path().string());
      faults += table.none();
      auto rows = table["datas"].map() ? table["datas"].sharedMap() : table.sharedMap();
      if (complete && rows)
        for (auto& [type, row] : rows->rows())
          if (auto copy = row; copy.map()) complete(type, copy, out);  // a copy shares what it holds
      File::at(file.string()).write(StoredForm::packTable(table));
    } else
      File::at(file.string()).write(StoredForm::hideText(text, key));
  }
  return faults;
}

// References that lead nowhere and the like, until the tables have none. Last, as it looks for all files.
int checkTables(const fs::path& content, const fs::path& out) {
  auto from = content / "tables", sound = out / "data" / "table" / "checked";
  if (!fs::exists(from) || upToDate(sound, newest(from))) return 0;
  auto faults = tableFaults(tableFolder(from.string()), out.string());
  for (auto& fault : faults) logLine(from.string() + "/" + fault);
  if (faults.empty()) File::at(sound.string()).write("");
  return int(faults.size());
}

// The language table goes as it is, once it can be read.
int packTexts(const fs::path& content, const fs::path& out) {
  auto from = content / "texts" / "lang.xml", to = out / "lang.xml";
  if (upToDate(to, std::max(changed, fs::last_write_time(from)))) return 0;
  std::string text = File::at(from.string()).read();
  if (!readXml(text, from.string())) return 1;
  File::at(to.string()).write(text);
  return 0;
}

std::string escaped(const std::string& text) {
  std::string out;
  for (char c : text) out += c == '&' ? "&amp;" : c == '<' ? "&lt;" : c == '"' ? "&quot;" : std::string(1, c);
  return out;
}
void writeXml(const XmlNode& node, const std::string& indent, std::string& to) {
  to += indent + "<" + node.name;
  for (auto& [name, value] : node.attributes) to += " " + name + "=\"" + escaped(value) + "\"";
  to += node.children.empty() ? "/>\n" : ">\n";
  for (auto& child : node.children) writeXml(child, indent + "  ", to);
  if (!node.children.empty()) to += indent + "</" + node.name + ">\n";
}

// The settings of this edition, and the list of resources: content/config.xml with all tables and every file's size.
int packConfig(const fs::path& content, const fs::path& out) {
  if (settings(content).none()) return 1;
  File::at((content / "settings.json").string()).copyTo(File::at((out / "settings.json").string()));
  auto from = (content / "config.xml").string();
  auto config = readXml(File::at(from).read(), from);
  if (!config) return 1;
  std::set<std::string> listed;
  for (auto& row : config->children) listed.insert(row.attribute("src"));
  std::set<fs::path> tables;
  for (auto& entry : fs::directory_iterator(content / "tables")) tables.insert(entry.path().filename());
  for (auto& table : tables)
    if (!listed.count(tableSource(table)))
      config->children.push_back(
          {"resource", "", 0, {{"src", tableSource(table)}, {"team", "secondload"}, {"crypto", "1"}}, {}});
  int faults = 0;
  std::erase_if(config->children, [&](XmlNode& row) {
    if (row.name != "resource") return false;
    auto src = row.attribute("src");
    auto file = File::at((out / (row.attribute("crypto") == "1" ? StoredForm::path(src) : src)).string());
    if (!file.exists()) {
      logLine(from + ":" + std::to_string(row.line) + ": there is no", src);
      ++faults;
      return true;
    }
    row.attributes.emplace_back("size", std::to_string(file.size()));
    return false;
  });
  for (auto& package : File::at((out / "ui").string()).list())
    if (!listed.count("ui/" + package.name())) {
      logLine(from + ": no row loads", "ui/" + package.name());
      ++faults;
    }
  std::string text;
  writeXml(*config, "", text);
  auto file = File::at((out / "config.xml").string());
  if (!file.exists() || file.read() != text) file.write(text);
  return faults;
}

// Sounds and music from the texts of content/sounds. Rendering takes time, so a list beside the files tells what each
// was made of, and several work at it.
int packSounds(const fs::path& content, const fs::path& out) {
  SoundBook book;
  for (auto& text : File::at((content / "sounds").string()).list())
    if (text.name().ends_with(".txt")) book.read(text.read(), text.systemPath());
  auto folder = out / "data" / "snd", list = folder / "made.json";
  auto made = fs::exists(list) ? Value::parse(File::at(list.string()).read()) : Value();
  auto now = std::make_shared<Value::Map>();
  std::vector<std::string> stale;
  for (auto& path : book.paths()) {
    if (!fs::exists(folder / (path + ".mp3")) || made[path].text() != book.digest(path)) stale.push_back(path);
    (*now)[path] = book.digest(path);
  }
  if (stale.empty()) return book.faults();
  std::atomic<size_t> next = 0;
  std::atomic<int> faults = book.faults();
  std::vector<std::thread> workers;
  for (unsigned i = 0; i < std::max(std::thread::hardware_concurrency(), 1u); ++i)
    workers.emplace_back([&, own = book]() mutable {
      for (size_t at; (at = next++) < stale.size();) try {
          File::at((folder / (stale[at] + ".mp3")).string()).write(own.file(stale[at]));
        } catch (const std::exception& failure) {
          logLine(stale[at] + ":", failure.what());
          ++faults;
        }
      faults += own.faults() - book.faults();
    });
  for (auto& worker : workers) worker.join();
  File::at(list.string()).write(Value(now).json());
  return faults;
}

struct Step {
  const char* name;
  int (*run)(const fs::path& content, const fs::path& out);
};
constexpr Step STEPS[] = {{"art", packArtFolders}, {"pictures", packPictures},  {"monsters", packMonsters},
                          {"tables", packTables},  {"texts", packTexts},        {"sounds", packSounds},
                          {"config", packConfig},  {"table check", checkTables}};

}  // namespace

int main(int argc, char** argv) {
  if (argc != 3) {
    std::cerr << "tool_pack CONTENT OUT\n";
    return 2;
  }
  // By its sources: the program itself is linked anew at every change of the game.
  auto project = fs::absolute(argv[1]).parent_path();
  changed = fs::last_write_time(project / "tools/pack.cpp");
  for (auto folder : {"src/runtime/svg", "src/runtime/synth"}) changed = newest(project / folder);
  int faults = 0;
  for (auto& step : STEPS) try {
      faults += step.run(argv[1], argv[2]);
    } catch (const std::exception& failure) {
      logLine("packing", step.name, "failed:", failure.what());
      ++faults;
    }
  if (faults) logLine(faults, "faults in", argv[1]);
  return 0;
}
