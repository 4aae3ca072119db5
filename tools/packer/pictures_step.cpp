// Packs pictures that the game loads by path: content/pictures/item/item_1.png.svg becomes data/img/item/item_1.png.
// If the root of a drawing has an attribute like pictures="item/item_*.png item/s/item_*_s.png=.5", each element with
// an id becomes a separate picture, in these sizes.
#include "packer/picture.h"
#include "packer/sources.h"
#include "packer/steps.h"
#include "runtime/core/log.h"
#include "runtime/core/xml.h"
#include "ui/texts/lang.h"
#include "ui/texts/lang_center.h"
#include "workshop/svg/svg_reader.h"

namespace fs = std::filesystem;

namespace {
const std::string DATA = "data/", FOLDER = DATA + "img/", SOUNDS = DATA + "snd/";
constexpr double FIELD = 1080, LONG_FIELD = 1720;
constexpr double SCREEN_WIDTH = 640, SCREEN_HEIGHT = 1136;

struct Pattern {  // "item/s/item_*_s.png=.5"
  std::string before, after;
  double scale;
};
std::vector<Pattern> patternsOf(const std::string& attribute) {
  std::vector<Pattern> all;
  std::istringstream words(attribute);
  for (std::string word; words >> word;) {
    auto equals = word.find('='), star = word.find('*');
    double scale = equals == word.npos ? 1 : std::atof(word.c_str() + equals + 1);
    if (star == word.npos || !(scale > 0)) throw std::runtime_error("pictures= must be like \"item/item_*.png=.5\"");
    word.resize(std::min(equals, word.size()));
    all.push_back({word.substr(0, star), word.substr(star + 1), scale});
  }
  return all;
}

void saveParts(Packer::Files& files, const std::string& folder, const std::string& patterns,
               const Ref<const ArtClass>& art) {
  auto all = make<Clip>(art);
  for (auto& one : all->children()) one->visible = false;
  for (auto& [before, after, scale] : patternsOf(patterns)) {
    auto holder = make<Container>();
    holder->addChild(all);
    all->scaleX = all->scaleY = scale;
    for (auto& one : all->children()) {
      if (one->name.empty()) continue;
      one->visible = true;
      files[folder + before + one->name + after] = pictureOf(holder, Matrix{scale, 0, 0, scale, 0, 0} * art->page);
      one->visible = false;
    }
  }
}

// While an object of this class exists, drawings show their texts in traditional Chinese.
struct TraditionalTexts {
  explicit TraditionalTexts(const fs::path& table) {
    auto center = LangCenter::getInstance();
    center->autoStart();
    if (auto rows = center->langDic.empty() ? readXml(Packer::read(table), table.string()) : std::nullopt)
      center->loadXMLList(*rows);
  }
  ~TraditionalTexts() { LangCenter::getInstance()->startUp(); }
  static bool changes(const ArtClass& art) {
    auto differs = [](const std::string& words) { return lang(words) != words; };
    return std::any_of(art.children.begin(), art.children.end(), [&](auto& child) {
      return (child.text && differs(child.text->text)) || differs(child.caption) ||
             (child.clip && changes(*child.clip));
    });
  }
};

}  // namespace

std::string sourceOf(const Packer::Path& content, const std::string& file) {
  if (file.starts_with(SOUNDS))
    return "sound " + Packer::Path(file.substr(SOUNDS.size())).replace_extension().string() + " in " +
           (content / "sounds").string();
  if (!file.starts_with(FOLDER)) return file;
  auto name = file.substr(FOLDER.size()), pictures = (content / "pictures").string();
  std::string part, sheets;
  size_t closest = 0;  // length of the best match: "item_*_o.png" wins over "item_*.png"
  for (auto& sheet : sources(pictures, {".svg"}, {}, FLAT)) {
    constexpr std::string_view ATTRIBUTE = "pictures=\"";
    auto svg = Packer::read(sheet);
    auto begin = svg.find(ATTRIBUTE);
    if (begin == svg.npos) continue;
    begin += ATTRIBUTE.size();
    for (auto& [before, after, scale] : patternsOf(svg.substr(begin, svg.find('"', begin) - begin))) {
      if (!name.starts_with(before) || !name.ends_with(after)) continue;
      auto id = name.substr(before.size(), name.size() - before.size() - after.size());
      bool likeOthers = svg.find("id=\"" + id.substr(0, id.rfind('_') + 1)) != svg.npos;
      if (!likeOthers || before.size() + after.size() < closest) continue;
      if (before.size() + after.size() > closest) sheets.clear();
      closest = before.size() + after.size();
      part = id;
      sheets += (sheets.empty() ? "" : " or ") + sheet.string();
    }
  }
  return sheets.empty() ? pictures + "/" + name + ".svg" : part + " in " + sheets;
}

void packPictures(Packer& packer, SvgReader& reader) {
  auto from = packer.content / "pictures", table = packer.content / "texts" / "lang.xml";
  auto translations = Packer::digest(table);
  for (auto& path : sources(from, {".svg"}, "pictures are drawings, see content/art/README.md")) {
    auto source = path.string(), svg = Packer::read(source);
    auto name = path.lexically_relative(from).replace_extension().generic_string();
    bool words = svg.find("<text") != svg.npos || svg.find(" caption=") != svg.npos;
    packer.add(name, {reader.fingerprint(source), words ? translations : ""}, [=, &reader](Packer::Files& files) {
      reader.forget();
      auto art = reader.readText(svg, source);
      if (art->page.empty()) return logLine(source + ": a picture needs a viewBox");
      if (name.starts_with("bg/bg_battle_") && art->page.width != FIELD && art->page.width != LONG_FIELD)
        logLine(source + ": a battle ground must be 1080 or 1720 wide, or the fighters stand beside it");
      if (name.starts_with("bg/bg_stage_") && (art->page.width != SCREEN_WIDTH || art->page.height != SCREEN_HEIGHT))
        logLine(source + ": the picture of a stage must be 640 x 1136, as all others are, or much of it is cut off");
      auto patterns = reader.rootAttribute("pictures");
      auto save = [&](const std::string& folder) {
        if (patterns.empty())
          files[folder + name] = pictureOf(make<Clip>(art), art->page);
        else
          saveParts(files, folder, patterns, art);
      };
      if (words)
        if (TraditionalTexts speaking(table); speaking.changes(*art))
          save(FOLDER + Language::TraditionalChinese + "/");                  // LangCenter::picture searches here
      save(patterns.empty() && name.find('/') == name.npos ? DATA : FOLDER);  // data/ for pictures without a folder
    });
  }
}
