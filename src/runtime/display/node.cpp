/*
 * Works out where nodes are, how large they are, what they draw and what lies under a point, and
 * moves them in and out of the tree. A node's matrix leads from its own space to its parent's;
 * stageMatrix() chains these upwards, and bounds, masks and point conversion build on it. Drawing
 * and the search for a target run downwards, converting the pose or the point at each level. Rare
 * properties sit in extras_, which setters create when needed and getters can do without. Adding
 * and removing run listeners that may change the tree again, so both check the parent and stage
 * again afterwards.
 */
#include "runtime/display/node.h"

#include <algorithm>
#include <numbers>

#include "runtime/display/input.h"
#include "runtime/display/node_extras.h"
#include "runtime/display/stage.h"

namespace {

// The list holds a Ref to each node, so listeners can change the tree while a caller loops over
// it, and no node in the list is freed.
std::vector<Ref<Node>> withAllBelow(const Ref<Node>& node) {
  std::vector<Ref<Node>> all{node};
  if (auto container = node->asContainer()) container->eachBelow([&](auto& below) { all.push_back(below); });
  return all;
}
}  // namespace

Node::Node() = default;
Node::~Node() = default;

Node::Extras& Node::extras() {
  if (!extras_) extras_ = std::make_unique<Extras>();
  return *extras_;
}

std::vector<Ref<Dispatcher>> Node::pathUp() {
  std::vector<Ref<Dispatcher>> path;
  for (auto up = parent_; up; up = up->parent_) path.push_back(refTo(up));
  return path;
}

// ---- position and size -----------------------------------------------------------------------------------------

Matrix Node::matrix() const {
  if (rotation == 0 && skew == 0) return {scaleX, 0, 0, scaleY, x, y};
  // The x axis turns by the rotation alone, the y axis by rotation plus skew. With skew 0 both
  // turn alike.
  double along = rotation * DEGREE, across = (rotation + skew) * DEGREE;
  return {
      scaleX * std::cos(along), scaleX * std::sin(along), -scaleY * std::sin(across), scaleY * std::cos(across), x, y};
}

void Node::matrix(const Matrix& m) {
  x = m.tx;
  y = m.ty;
  scaleX = std::hypot(m.a, m.b);
  scaleY = std::hypot(m.c, m.d);
  double along = std::atan2(m.b, m.a), across = std::atan2(-m.c, m.d);
  // {-1, 0, 0, 1} has `along` at 180 degrees, so scaleX becomes -1 and the rotation 0. {1, 0, 0,
  // -1} has `along` at 0, so scaleY becomes -1 instead.
  if (m.determinant() < 0) {  // if the matrix mirrors, flips the axis that results in the smaller rotation
    if (std::abs(along) <= std::numbers::pi / 2 + 1e-9) {
      scaleY = -scaleY;
      across = std::atan2(m.c, -m.d);
    } else {
      scaleX = -scaleX;
      along = std::atan2(-m.b, -m.a);
    }
  }
  rotation = along / DEGREE;
  // Brings the difference into -180 to 180 degrees: `along` 170 and `across` -170 give a skew of
  // 20, not -340.
  skew = std::remainder(across - along, 2 * std::numbers::pi) / DEGREE;
  // Rounding noise must not count as skew, or matrix() and within() would miss their short path
  // for upright nodes.
  if (std::abs(skew) < 1e-9) skew = 0;
}

Matrix Node::stageMatrix() const {
  Matrix m = matrix();
  for (auto up = parent_; up; up = up->parent_) m = up->matrix() * m;
  return m;
}

Rect Node::boundsBy(const Matrix& to, bool strokes) const { return cutToMask(to * contentBounds(strokes), to); }

// The mask can be anywhere in the tree, so its shape goes through the stage: from the mask's space
// to the stage, back into this node's space, then on by `to`.
Rect Node::cutToMask(const Rect& content, const Matrix& to) const {
  auto clip = mask();
  return clip ? content.cut(clip->boundsBy(to * stageMatrix().inverse() * clip->stageMatrix(), false)) : content;
}

// A null `space` means stage coordinates. The node's own space uses the identity directly, which
// needs no inverse and so works at scale 0 too.
static Rect box(const Node& node, const Node* space, bool strokes) {
  Matrix to = space == &node ? Matrix() : (space ? space->stageMatrix().inverse() : Matrix()) * node.stageMatrix();
  Rect r = node.boundsBy(to, strokes);
  return r.empty() ? Rect{to.tx, to.ty, 0, 0} : r;
}
Rect Node::bounds(const Node* space) const { return box(*this, space, true); }
Rect Node::outline(const Node* space) const { return box(*this, space, false); }

double Node::width() const { return boundsBy(matrix(), true).width; }
double Node::height() const { return boundsBy(matrix(), true).height; }

// Measures the content at scale 1 and keeps the sign of the scale, so a mirrored node stays
// mirrored: content 50 wide with scaleX -1, set to 100, gets scaleX -2.
void Node::width(double w) {
  double own = boundsBy({}, true).width;
  if (own > 0) scaleX = (scaleX < 0 ? -w : w) / own;
}

void Node::height(double h) {
  double own = boundsBy({}, true).height;
  if (own > 0) scaleY = (scaleY < 0 ? -h : h) / own;
}

Point Node::toLocal(Point stagePoint) const { return stageMatrix().inverse() * stagePoint; }
Point Node::toStage(Point point) const { return stageMatrix() * point; }

Point Node::pointer() const { return toLocal(Input::pointer()); }

// Does the work of matrix().inverse() without building a matrix for upright nodes. A scale of 0
// has no inverse, so such a node can't be hit. The mask is tested by its content, not by its box,
// and `local` is already set when that test fails.
bool Node::within(Point inParent, Point& local) const {
  if (!visible || isMask()) return false;
  if (rotation == 0 && skew == 0) {
    if (scaleX == 0 || scaleY == 0) return false;
    local = {(inParent.x - x) / scaleX, (inParent.y - y) / scaleY};
  } else {
    Matrix m = matrix();
    if (m.determinant() == 0) return false;
    local = m.inverse() * inParent;
  }
  auto clip = mask();
  return !clip || clip->hitsContent(clip->toLocal(toStage(local)));
}

bool Node::hitTestPoint(double stageX, double stageY, bool shape) const {
  if (!shape) return bounds(nullptr).contains({stageX, stageY});
  return hitsContent(toLocal({stageX, stageY}));
}

// ---- appearance ------------------------------------------------------------------------------------------------

ColourTransform Node::colour() const {
  ColourTransform c = extras_ ? extras_->colour : ColourTransform();
  c.a = float(alpha);
  return c;
}

// Opacity alone goes to `alpha` and creates no extras. The stored multiplier stays 1, because
// colour() puts `alpha` in its place.
void Node::colour(const ColourTransform& c) {
  alpha = c.a;
  if (extras_ || !(c == ColourTransform{.a = c.a})) {
    extras().colour = c;
    extras().colour.a = 1;
  }
}

const std::vector<Filter>& Node::filters() const {
  static const std::vector<Filter> none;
  return extras_ ? extras_->filters : none;
}

void Node::filters(std::vector<Filter> all) {
  if (extras_ || !all.empty()) extras().filters = std::move(all);
}

Ref<Node> Node::mask() const { return extras_ ? extras_->mask.lock() : nullptr; }

// Both links are weak, so neither node keeps the other alive. The old mask loses its back link
// first; otherwise isMask() would stay true and it would remain undrawn.
void Node::mask(const Ref<Node>& node) {
  if (auto old = mask()) old->extras().masked.reset();
  if (!node && !extras_) return;
  extras().mask = node;
  if (node) node->extras().masked = refTo(this);
}

bool Node::isMask() const { return extras_ && !extras_->masked.expired(); }
void Node::blend(Blend b) { extras().blend = b; }

void Node::draw(DrawList& list, const Pose& above) {
  // At alpha 0 a positive alpha offset can still make the content visible, so such a node is
  // drawn.
  if (!visible || (alpha <= 0 && (!extras_ || extras_->colour.aOff <= 0)) || isMask()) return;
  Pose pose = above;
  pose.matrix = above.matrix * matrix();
  if (!extras_) {
    pose.colour.a *= float(alpha);
    drawContent(list, pose);
    return;
  }
  pose.colour = above.colour * colour();
  // A node with NORMAL takes over the blend mode of the pose above it.
  if (extras_->blend != Blend::NORMAL) pose.blend = extras_->blend;
  if (extras_->filters.empty() && extras_->mask.expired())
    drawContent(list, pose);
  else
    drawWithEffects(list, pose);
}

// ---- children --------------------------------------------------------------------------------------------------

Container::~Container() {
  // Others may hold references to the children, which then outlive this container and must not
  // point to it.
  for (auto& child : children_) child->parent_ = nullptr;
}

// If the child is already here, the index is one too high after moveChild() takes it out, and is
// clamped: with three children, 3 becomes 2, the top.
Ref<Node> Container::addChild(const Ref<Node>& child) { return addChildAt(child, childCount()); }

Ref<Node> Container::addChildAt(const Ref<Node>& child, int index) {
  if (!child) return child;
  // A cycle would make the walks up and down the tree endless.
  if (auto inner = child->asContainer(); inner && inner->contains(this))
    throw std::logic_error("a node can't be added to itself or to a node inside it");
  if (child->parent_ == this) {
    moveChild(child, index);
    return child;
  }
  if (child->parent_) child->parent_->Container::removeChild(child);
  if (child->parent_) return child;  // a listener has added the child to another parent
  // The index is clamped only now, because the removal above may have run listeners that changed
  // this list.
  children_.insert(children_.begin() + std::clamp(index, 0, childCount()), child);
  child->parent_ = this;
  if (!stage_) return child;
  auto entering = withAllBelow(child);
  // All nodes get the stage before the first event, so a listener finds the whole subtree on the
  // stage. The second loop skips nodes that an earlier listener has taken off again.
  for (auto& node : entering) node->stage_ = stage_;
  for (auto& node : entering)
    if (node->stage_) node->notify(Event::ADDED_TO_STAGE);
  return child;
}

Ref<Node> Container::removeChild(const Ref<Node>& given) {
  auto child = given;  // a copy, because `given` may be a reference into the list
  if (!child || child->parent_ != this) return child;
  // Keeps this container alive if a listener drops the last other reference to it.
  auto self = refTo(this);
  if (child->stage_) {
    // stage_ stays set during these events. leaving_ is set before each one, so if a listener
    // removes the same nodes again, they aren't notified twice.
    for (auto& node : withAllBelow(child))
      if (node->stage_ && !std::exchange(node->leaving_, true)) node->notify(Event::REMOVED_FROM_STAGE);
    if (child->parent_ != this) return child;  // a listener has added the child to another parent
    // Collects the subtree again, because listeners may have added or removed nodes in it.
    for (auto& node : withAllBelow(child)) {
      node->stage_ = nullptr;
      node->leaving_ = false;
    }
  }
  // The index is looked up after the events, since listeners may have shifted the list.
  children_.erase(children_.begin() + childIndex(child.get()));
  child->parent_ = nullptr;
  return child;
}

Ref<Node> Container::removeChildAt(int index) {
  auto child = childAt(index);
  return child ? removeChild(child) : nullptr;
}

void Container::removeChildren() {
  while (!children_.empty()) removeChild(children_.back());
}

// The index counts without the child itself: in A, B, C, moving A to 1 gives B, A, C. No events
// are sent, as the child stays on the stage.
void Container::moveChild(const Ref<Node>& child, int index) {
  int from = childIndex(child.get());
  if (from < 0) return;
  auto held = child;  // a copy, because `child` may be a reference into the list
  children_.erase(children_.begin() + from);
  children_.insert(children_.begin() + std::clamp(index, 0, childCount()), held);
}

Ref<Node> Container::childAt(int index) const {
  return index < 0 || index >= childCount() ? nullptr : children_[size_t(index)];
}

int Container::childIndex(const Node* child) const {
  if (!child || child->parent_ != this) return -1;
  auto at = std::find_if(children_.begin(), children_.end(), [&](auto& c) { return c.get() == child; });
  return at == children_.end() ? -1 : int(at - children_.begin());
}

Ref<Node> Container::childByName(std::string_view wanted) const {
  for (auto& child : children_)
    if (child->name == wanted) return child;
  return nullptr;
}

bool Container::contains(const Node* node) const {
  for (; node; node = node->parent())
    if (node == this) return true;
  return false;
}

void Container::drawContent(DrawList& list, const Pose& pose) {
  for (auto& child : children_) child->draw(list, pose);
}

// Calls its own boundsBy() by its full name. Node::boundsBy() would call contentBounds() again and
// never end.
Rect Container::contentBounds(bool strokes) const { return Container::boundsBy({}, strokes); }

Rect Container::boundsBy(const Matrix& to, bool strokes) const {
  Rect all;
  // Each child is measured with the complete matrix, not by turning a finished box. A square of 10
  // turned by 45 degrees in a container turned back by 45 gives 10; a box around its box would
  // give 20.
  for (auto& child : children_)
    if (!child->isMask()) all = all.with(child->boundsBy(to * child->matrix(), strokes));
  return cutToMask(all, to);
}

bool Container::hitsContent(Point local) const {
  Point at;
  return std::any_of(children_.begin(), children_.end(),
                     [&](auto& child) { return child->within(local, at) && child->hitsContent(at); });
}

Node* Container::targetAt(Point local) {
  if (!childrenTakeTaps) return takesTaps && hitsContent(local) ? this : nullptr;
  Point at;
  // Goes from the top child down, so the first usable hit is the one the user sees.
  for (size_t i = children_.size(); i-- > 0;) {
    if (!children_[i]->within(local, at)) continue;
    auto hit = children_[i]->targetAt(at);
    if (hit && hit->canBeTarget()) return hit;
    // The hit is a picture or shape, which can't receive events, so this container takes them. If
    // it doesn't take taps, the search goes on with the children below.
    if (hit && takesTaps) return this;
  }
  return nullptr;
}
