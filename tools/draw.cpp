// Draws art as the game does, and saves it as a picture:
//   tool_draw CLASS OUT.png          an art class of content/art
//   tool_draw FILE.svg OUT.png       any drawing
//   tool_draw PACKAGE OUT.png        all classes of a package, with their frames
//   tool_draw FOLDER/ OUT.png        a contact sheet of the drawings in any folder, such as content/pictures/bg/
//   tool_draw SPECIES OUT.png poses  all poses of a monster
// Options: frame=N or a label · scale=2 · back=f1dcb4, a background colour · art=FOLDER instead of content/art
// For a web page, OUT can end with .webp. Add the option `flat` if the drawing has transparent parts: without it, their
// transparency is stored in a form that only the game can read.
#include <filesystem>
#include <iostream>
#include <map>

#include "runtime/display/art.h"
#include "runtime/display/art_class.h"
#include "runtime/display/shape.h"
#include "runtime/pixels/bitmap.h"
#include "runtime/system/file.h"
#include "workshop/svg/svg_reader.h"

namespace {

Ref<Container> frameOf(const Ref<const ArtClass>& art, int frame) {
  auto clip = make<Clip>(art);
  clip->gotoAndStop(frame);
  return clip;
}

// Returns up to eight frames in which something changes.
std::vector<int> keyFrames(const ArtClass& art) {
  std::vector<int> frames{1};
  for (auto& child : art.children) {
    for (auto& span : child.spans) frames.push_back(span.first);
    for (auto& key : child.keys) frames.push_back(key.frame);
  }
  for (auto& label : art.labels) frames.push_back(label.frame);
  std::sort(frames.begin(), frames.end());
  frames.erase(std::unique(frames.begin(), frames.end()), frames.end());
  std::erase_if(frames, [&](int frame) { return frame > art.frames; });
  for (size_t i = 1; frames.size() > 8; i = i % (frames.size() - 1) + 1) frames.erase(frames.begin() + ptrdiff_t(i));
  return frames;
}

class Sheet {  // arranges labelled drawings in rows
 public:
  void add(const std::string& name, const Ref<const ArtClass>& art) { add(name, art, keyFrames(*art)); }
  void add(const std::string& name, const Ref<const ArtClass>& art, const std::vector<int>& frames) {
    auto group = make<Container>();
    double width = 0, height = 0;
    for (int frame : frames) {
      auto clip = frameOf(art, frame);
      Rect box = clip->bounds(clip.get());
      double scale = std::min({1.0, 600 / std::max(box.width, 1.0), 400 / std::max(box.height, 1.0)});
      clip->scaleX = clip->scaleY = scale;
      clip->x = width - box.x * scale;
      clip->y = 24 - box.y * scale;
      group->addChild(clip);
      width += box.width * scale + 8;
      height = std::max(height, box.height * scale);
    }
    auto label = make<TextField>();
    TextFormat small;
    small.size = 14;
    small.colour = 0x8a6a4a;
    label->baseFormat(small);
    label->autoSize(TextField::AutoSize::LEFT);
    label->text(name);
    group->addChild(label);
    groups_.push_back({group, std::max(width, label->width()), height + 24});
  }
  Ref<Container> finish() {
    double width = 1280;
    while (layOut(width) > Pixels::MAX_SIDE) width *= 1.5;
    for (auto& group : groups_) width = std::max(width, group.width + 2 * GAP);
    auto ground = make<Shape>();
    ground->fillRect({0, 0, width, layOut(width)}, 0xf1dcb4);
    auto all = make<Container>();
    all->addChild(ground);
    for (auto& group : groups_) all->addChild(group.node);
    return all;
  }

 private:
  struct Group {
    Ref<Container> node;
    double width, height;
  };
  static constexpr double GAP = 16;
  std::vector<Group> groups_;

  double layOut(double width) {  // returns the height
    double x = GAP, y = GAP, rowHeight = 0;
    for (auto& group : groups_) {
      if (x + group.width > width && x > GAP) {
        x = GAP;
        y += rowHeight + GAP;
        rowHeight = 0;
      }
      group.node->x = x;
      group.node->y = y;
      x += group.width + GAP;
      rowHeight = std::max(rowHeight, group.height);
    }
    return y + rowHeight + GAP;
  }
};

// Example elements, with which a part (a file in content/art/parts) can be drawn alone. In the game, the drawing that
// uses a part provides elements with these ids, for example the body and face of a monster. POSES defines the frames
// that parts with poses need.
constexpr const char* PIECES = R"(<defs>
  <use id="body" href="#b-pear"/><use id="face" href="#eyes" y="-80"/><use id="rage" href="#eyes-tight" y="-80"/>
  <use id="shell" href="#shell-leaf"/><use id="mark" href="#m-wind"/><circle id="core" r="20"/><circle id="bit" r="8"/>
  <use id="day-face" href="#eyes" y="-50"/><use id="day-rage" href="#eyes-bold" y="-50"/>
  <rect id="ground" width="640" height="1136"/>
  <linearGradient id="wish-sponge"><stop stop-color="#c98a5c"/></linearGradient>
  <linearGradient id="wish-cream"><stop stop-color="#fff0b8"/></linearGradient>
  <linearGradient id="wish-icing"><stop stop-color="#dcb4d4"/></linearGradient>
  <linearGradient id="wish-shine"><stop stop-color="#6fdcc8" stop-opacity=".4"/></linearGradient>
  <linearGradient id="wish-pool"><stop stop-color="#ffe48a" stop-opacity=".4"/></linearGradient>
  <use id="wish-top" href="#spark" y="-12"/><use id="wish-face" href="#isle-asleep"/>
  <use id="wish-tower" href="#lighthouse" transform='scale(.36)'/><g id="wish-path"/>
</defs>)";
constexpr const char* POSES = "labels='1:egg 2:young 3:young-walk 4:stand 5:walk 6:ready 7:strike 8:cast'";

Ref<Container> sheet(SvgReader& reader, const std::string& artFolder, const std::string& folder) {
  Sheet result;
  for (auto& name : reader.classes(folder)) result.add(name, reader.read(name));
  for (auto& entry : File::at(artFolder + "/parts").list()) {
    auto file = entry.name().substr(0, entry.name().find('.'));
    if (folder != "parts" && folder != "parts/" + file) continue;
    std::string user = "<svg fill='#f0b878' color='#fff3d6' stroke-linecap='round' stroke-linejoin='round' ";
    user += file == "monsters" || file == "poses" ? "stroke-width='4' stroke='#4a2e1a' " : "stroke-width='3' ";
    for (auto& id : reader.parts(file)) {
      auto frames = id.find("poses") != id.npos ? POSES : "";
      result.add("#" + id, reader.readText(user + frames + ">" + PIECES + "<use href='#" + id + "'/></svg>", id));
    }
  }
  return result.finish();
}

Ref<Container> contactSheet(SvgReader& reader, const std::string& folder) {
  Sheet result;
  for (auto& file : File::at(folder).list())
    if (file.name().ends_with(".svg")) result.add(file.name(), reader.readText(file.read(), file.systemPath()), {1});
  return result.finish();
}

Ref<Container> poses(const Ref<const ArtClass>& art) {
  Sheet result;
  for (auto& label : art->labels) result.add(label.name, art, {label.frame});
  return result.finish();
}

}  // namespace

int main(int argc, char** argv) {
  std::map<std::string, std::string> options{{"frame", "1"}, {"scale", "1"}, {"art", "content/art"}};
  for (int i = 3; i < argc; ++i) {
    std::string option = argv[i];
    options[option.substr(0, option.find('='))] = option.substr(option.find('=') + 1);
  }
  if (argc < 3) {
    std::cerr << "tool_draw CLASS|FILE.svg|PACKAGE OUT.png [frame=N] [scale=1] [back=f1dcb4] [art=content/art]\n";
    return 2;
  }
  SvgReader reader(options["art"]);
  Art::add("all", reader.classes("", true), [&](const std::string& name) { return reader.read(name); });
  std::string what = argv[1];
  if (std::filesystem::path file = what; file.parent_path() == options["art"] + "/parts")
    what = "parts/" + file.stem().string();  // draws the file's parts, because the file itself shows nothing
  Ref<Container> shown;
  Rect box;
  if (what.ends_with('/')) {
    shown = contactSheet(reader, what);
  } else if (!reader.classes(what).empty() || what.starts_with("parts")) {
    shown = sheet(reader, options["art"], what);
  } else if (options.count("poses") && reader.read(what)) {
    shown = poses(reader.read(what));
  } else {
    Ref<const ArtClass> art;
    if (what.ends_with(".svg")) {
      art = reader.readText(File::at(what).read(), what);
    } else {
      art = reader.read(what);
    }
    if (!art) {
      std::cerr << "there is no art class or package " << what << "\n";
      return 1;
    }
    auto clip = make<Clip>(art);
    auto& frame = options["frame"];
    if (frame.find_first_not_of("0123456789") == frame.npos)
      clip->gotoAndStop(std::stoi(frame));
    else
      clip->gotoAndStop(frame);
    shown = clip;
    box = what.ends_with(".svg") ? art->page : Rect();
  }
  if (box.empty()) box = shown->bounds(shown.get());
  double scale = std::stod(options["scale"]);
  auto picture = make<Bitmap>(int(std::ceil(box.width * scale)), int(std::ceil(box.height * scale)), true, 0);
  if (options.count("back"))
    picture->fill({0, 0, 1e5, 1e5}, 0xFF000000 | uint32_t(std::stoul(options["back"], nullptr, 16)));
  picture->draw(shown, {scale, 0, 0, scale, -box.x * scale, -box.y * scale}, true);
  std::string out = argv[2];
  File::at(out).write(out.ends_with(".webp") ? encodeWebp(*picture, options.count("flat")) : encodePng(*picture));
  return reader.faults() > 0;
}
