/*
 * Turns a path of names into a node, and a node into a point where a tap reaches it. steps()
 * splits the path, and findBelow() follows it recursively, with collect() listing the candidates
 * for each step. find() runs this twice, first among visible nodes and then among all. tapPoint()
 * asks Input what a tap would hit, so it follows the same rules as real input.
 */
#include "runtime/display/node_finder.h"

#include <sstream>

#include "runtime/core/log.h"
#include "runtime/display/input.h"
#include "runtime/display/stage.h"

namespace {
struct Step {  // one part of a path, such as "MailItem#2"
  std::string name;
  int count;  // which of several matches, from 1
};

std::vector<Step> steps(const std::string& path) {
  std::vector<Step> all;
  std::istringstream names(path);
  for (std::string name; std::getline(names, name, '/');) {
    // Skips empty parts, so "/a//b" means the same as "a/b".
    if (name.empty()) continue;
    auto mark = name.find('#');
    // "MailItem#2" gives the name "MailItem" and count 2. A number below 1, or none after the
    // mark, counts as 1.
    all.push_back({name.substr(0, mark), mark == std::string::npos ? 1 : std::max(1, atoi(&name[mark + 1]))});
  }
  return all;
}

// Collects all nodes below `from` with that name or class, in drawing order. It also searches inside matches.
void collect(const Container& from, const std::string& name, bool hidden, std::vector<Ref<Node>>& into) {
  for (auto& child : from.children()) {
    // Skips everything inside a hidden child too, as none of it is shown.
    if (!hidden && !child->visible) continue;
    if (child->name == name || NodeFinder::classOf(*child) == name) into.push_back(child);
    if (auto inner = child->asContainer()) collect(*inner, name, hidden, into);
  }
}

// Without a number, each match is tried until one contains the rest of the path: for "item/btn",
// an item without a btn is passed over. A number above 1 settles on that one match. `path` must
// not be empty.
Ref<Node> findBelow(const Container& from, const std::vector<Step>& path, size_t at, bool hidden) {
  std::vector<Ref<Node>> all;
  collect(from, path[at].name, hidden, all);
  // Drops the matches before the wanted one. If there are too few, the list becomes empty and the
  // result is null.
  if (path[at].count > 1) all.erase(all.begin(), all.begin() + std::min(path[at].count - 1, int(all.size())));
  for (auto& node : all) {
    if (at + 1 == path.size()) return node;
    auto inner = node->asContainer();
    auto found = inner ? findBelow(*inner, path, at + 1, hidden) : nullptr;
    if (found || path[at].count > 1) return found;
  }
  return nullptr;
}
}  // namespace

Ref<Node> NodeFinder::find(const std::string& path) {
  auto way = steps(path);
  auto stage = Stage::getIns();
  if (way.empty()) return stage;
  auto shown = findBelow(*stage, way, 0, false);
  return shown ? shown : findBelow(*stage, way, 0, true);
}

bool NodeFinder::shows(const Node& node) {
  for (auto up = &node; up; up = up->parent())
    if (!up->visible || up->isMask()) return false;
  return node.stage();
}

std::optional<Point> NodeFinder::tapPoint(const Ref<Node>& node, Ref<Node>* covering) {
  Rect r = node->bounds(Stage::getIns().get());
  // Tries the middle first, and then points around it, because a ring or an open hand is transparent in the middle.
  for (double away : {0.0, 0.25, 0.4, 0.49})
    for (int way = 0; way < (away > 0 ? 9 : 1); ++way) {
      // `way` counts through a grid of three by three: 5 is right of the middle, so with `away`
      // 0.25 and a box of 100 by 40 at the origin, the point is (75, 20). 0.49 stays just inside
      // the edges.
      Point at{r.x + r.width * (0.5 + away * (way % 3 - 1)), r.y + r.height * (0.5 + away * (way / 3 - 1))};
      auto hit = Input::targetAt(at);
      bool inside = hit == node || (node->asContainer() && node->asContainer()->contains(hit.get())) ||
                    (!node->canBeTarget() && hit.get() == node->parent());
      if (inside) return at;
      // Keeps the first obstacle, usually at the middle. It stays set even if a later point
      // reaches the node, so the returned point decides.
      if (covering && !*covering) *covering = hit;
    }
  return std::nullopt;
}

std::string NodeFinder::nameOf(const Node& node) { return node.name.empty() ? classOf(node) : node.name; }

std::string NodeFinder::classOf(const Node& node) {
  std::string name = className(node);
  // Cuts off namespaces. Without a colon, rfind() returns npos, and adding 1 wraps to 0, which
  // keeps the whole name.
  return name.substr(name.rfind(':') + 1);
}
