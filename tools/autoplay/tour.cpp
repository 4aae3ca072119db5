/*
 * Turns paths of nodes into simulated input. A path is looked up by need(), place() finds a stage
 * point where a tap gets through, toDevice() converts the point, and Input receives it. The
 * functions then step the loop, because the game handles input only as frames run. Failures are
 * thrown as std::runtime_error, which reachable() turns into false. start() has to come first and
 * end() last; they share the storage folder.
 */
#include "autoplay/tour.h"

#include <cstdlib>
#include <filesystem>
#include <iomanip>
#include <set>

#include "game/centers/session/game.h"
#include "runtime/core/census.h"
#include "runtime/core/log.h"
#include "runtime/core/random_source.h"
#include "runtime/display/input.h"
#include "runtime/display/stage.h"
#include "runtime/system/application.h"
#include "runtime/system/file.h"
#include "runtime/text/text_field.h"
#include "runtime/time/loop.h"
#include "ui/texts/paster.h"

namespace {
std::string folder;  // storage of this run

// Being noreturn, it lets place() end in this call without returning a point.
[[noreturn]] void failTour(const std::string& text) { throw std::runtime_error(text); }

// The set sorts the names and merges repeated ones, so ten equal list items appear once in an
// error message.
std::string names() {
  std::set<std::string> all;
  Stage::getIns()->eachBelow([&](auto& node) {
    if (Tour::shows(*node)) all.insert(Tour::nameOf(*node));
  });
  return Paster::join(listOf(all), " ");
}

Point toDevice(Point onStage) { return Stage::getIns()->deviceMatrix() * onStage; }

// A hidden node or a mask ends the descent, so nothing below it is listed either. Positions are
// relative to the stage, not to the parent.
void describe(const Node& node, const std::string& indent, std::ostream& to) {
  if (!node.visible || node.isMask()) return;
  Rect r = node.bounds(Stage::getIns().get());
  to << indent << Tour::nameOf(node);
  if (!node.name.empty()) to << " (" << NodeFinder::classOf(node) << ")";
  to << "  " << std::lround(r.x) << "," << std::lround(r.y) << " " << std::lround(r.width) << "×"
     << std::lround(r.height);
  if (auto field = dynamic_cast<const TextField*>(&node)) to << "  " << std::quoted(field->visibleText());
  to << "\n";
  if (auto inner = const_cast<Node&>(node).asContainer())
    for (auto& child : inner->children()) describe(*child, indent + "  ", to);
}
}  // namespace

void Tour::start(bool window) {
  folder = (std::filesystem::temp_directory_path() / "keeper-XXXXXX").string();
  // mkdtemp() replaces the six X in place, so `folder` holds the real name afterwards.
  if (!mkdtemp(folder.data())) failTour("can't create a temporary folder: " + folder);
  // Seeded before the application starts, so that random choices during startup repeat too.
  seedRandom(1);
  Application::start({.window = window, .storage = folder});
}

std::string Tour::end() {
  Application::end();
  // This static reference would otherwise keep the keeper alive, and the census below would list
  // it.
  Game::master = nullptr;
  std::filesystem::remove_all(folder);
  // Ignores these classes, because tables and buttons always refer to objects of them.
  return Census::living({"ConditionVo", "PositionNPC", "TouchLighter"});
}

Ref<Node> Tour::need(const std::string& path) {
  auto node = find(path);
  if (!node) failTour("there is no " + path + " among " + names());
  if (!shows(*node)) failTour(path + " is there, but hidden");
  return node;
}

Point Tour::place(const std::string& path) {
  auto node = need(path);
  Ref<Node> covering;
  if (auto at = NodeFinder::tapPoint(node, &covering)) return *at;
  failTour("a tap on " + path + " reaches " + nameOf(*covering) + " instead");
}

std::string Tour::text(const std::string& path) {
  Value::List all;
  auto add = [&](const Ref<Node>& node) {
    auto field = std::dynamic_pointer_cast<TextField>(node);
    if (field && shows(*field) && !field->visibleText().empty()) all.push_back(field->visibleText());
  };
  auto node = need(path);
  add(node);
  if (auto inner = node->asContainer()) inner->eachBelow(add);
  return Paster::join(all, " ");
}

std::string Tour::tree(const Node* from) {
  std::ostringstream all;
  describe(from ? *from : *Stage::getIns(), "", all);
  return all.str();
}

void Tour::wait(double ms) { Loop::stepFor(ms); }

bool Tour::shows(const std::string& path) {
  auto node = find(path);
  return node && shows(*node);
}

// A missing, a hidden and a covered node all give false.
bool Tour::reachable(const std::string& path) {
  try {
    Tour::place(path);
    return true;
  } catch (const std::runtime_error&) {
    return false;
  }
}

void Tour::until(const std::string& path, double ms) {
  constexpr double SETTLING = 1000;  // longer than any fade; a node that can't be tapped by then never accepts taps
  for (double end = Loop::exactMs() + ms; !shows(path) && Loop::exactMs() < end;) Loop::step();
  need(path);
  // No visible node has this alpha, so the first pass can't return: the node needs equal alpha in
  // two successive passes before a tap is tried.
  double alpha = -1;
  // Running out of this time isn't an error, nor is the node vanishing meanwhile; until() then
  // simply returns.
  for (double end = Loop::exactMs() + SETTLING; shows(path) && Loop::exactMs() < end; Loop::step()) {
    double now = find(path)->alpha;
    if (std::exchange(alpha, now) == now && reachable(path)) return;
  }
}

void Tour::gone(const std::string& path, double ms) {
  for (double end = Loop::exactMs() + ms; shows(path); Loop::step())
    if (Loop::exactMs() >= end) failTour(path + " is still there");
}

// Press and release fall into separate frames, so the game sees the pointer down for one frame.
void Tour::tapAt(Point at) {
  Input::pointerDown(toDevice(at));
  Loop::step();
  Input::pointerUp(toDevice(at));
  Loop::step();
}

void Tour::tap(const std::string& path) { tapAt(place(path)); }

void Tour::press(const std::string& path) {
  Input::pointerDown(toDevice(place(path)));
  Loop::step();
}

void Tour::release() {
  Input::pointerUp(toDevice(Input::pointer()));
  Loop::step();
}

void Tour::dragFrom(Point from, double dx, double dy, double ms) {
  Input::pointerDown(toDevice(from));
  // At 60 frames per second, 200 ms give 12 moves; a very short drag still gets one.
  int frames = std::max(1, int(std::lround(ms * Loop::FRAME_RATE / 1000)));
  Point to = from;
  for (int frame = 1; frame <= frames; ++frame) {
    Loop::step();
    // Computed from the start instead of summed up, so rounding errors don't accumulate: with dx =
    // 120 and 12 frames, frame 3 is at +30 and the last at +120.
    to = {from.x + dx * frame / frames, from.y + dy * frame / frames};
    Input::pointerMove(toDevice(to));
  }
  Input::pointerUp(toDevice(to));
  Loop::step();
}

void Tour::drag(const std::string& path, double dx, double dy, double ms) { dragFrom(place(path), dx, dy, ms); }

void Tour::type(const std::string& typed) {
  if (!Stage::getIns()->focus()) failTour("no text field has the focus: tap one first");
  Input::text(typed);
  Loop::step();
}

void Tour::key(int keyCode, bool ctrl, bool shift) {
  Input::keyDown(keyCode, ctrl, shift);
  Loop::step();
  Input::keyUp(keyCode, ctrl, shift);
  Loop::step();
}

void Tour::shot(const std::string& file) { File::at(file).write(encodePng(*Stage::getIns()->picture())); }
