#pragma once
// The display tree. A parent owns its children by Ref; a child has a plain pointer to its parent.
//
// Properties that are only stored are plain fields. Changing them needs no notification, because each frame's draw list
// is compared with the last one. Properties that are calculated, overridden, or notify other code are pairs of
// functions: value() and value(v).
#include <memory>
#include <string>
#include <vector>

#include "runtime/core/event.h"
#include "runtime/display/filter.h"
#include "runtime/pixels/draw_list.h"

class Container;
class Stage;

class Node : public Dispatcher {
 public:
  std::string name;
  double x = 0, y = 0, scaleX = 1, scaleY = 1;
  double rotation = 0;  // degrees clockwise; can be read back exactly as it was set
  double skew = 0;      // degrees by which the y axis leans in addition to the rotation
  double alpha = 1;     // opacity; even at 0, the node can be tapped
  bool visible = true;
  bool takesTaps = true;  // false: taps go to the node below

  Container* parent() const { return parent_; }
  Stage* stage() const { return stage_; }  // null off the stage; still set during "removedFromStage"

  // Position, scale, rotation and skew together.
  Matrix matrix() const;
  void matrix(const Matrix& m);
  Matrix stageMatrix() const;  // from this node's space to the stage's; off the stage, to that of its topmost ancestor

  // The size of the drawn content in the parent's space, including this node's scale. It is never negative. Setting it
  // changes the scale; a node without content keeps its scale.
  virtual double width() const;
  virtual void width(double w);
  virtual double height() const;
  virtual void height(double h);
  // The area of all drawn content, including invisible children. Masked content is cut to its mask. Without content,
  // the result is empty and at the node's origin.
  Rect bounds(const Node* inSpaceOf) const;
  Rect outline(const Node* inSpaceOf) const;  // like bounds(), but without the width of strokes

  Point toLocal(Point stagePoint) const;
  Point toStage(Point point) const;
  Point pointer() const;  // last known position of the mouse or first touch, in this node's space
  // Tests the bounding box, or the drawn content if `shape` is true.
  virtual bool hitTestPoint(double stageX, double stageY, bool shape = false) const;

  ColourTransform colour() const;  // the alpha multiplier of this transform equals `alpha`
  void colour(const ColourTransform& c);
  const std::vector<Filter>& filters() const;
  void filters(std::vector<Filter> all);
  Ref<Node> mask() const;  // clips this node to the mask's shape; the mask isn't drawn and takes no input
  void mask(const Ref<Node>& node);
  bool isMask() const;
  void blend(Blend b);
  bool cacheAsBitmap = false;  // has no effect: the renderer itself chooses what it caches

  void draw(DrawList& list, const Pose& above);  // applies the node's own matrix, colour, mask and filters

  // These functions define what a kind of node draws. They use the node's own coordinates.
  virtual void drawContent(DrawList& list, const Pose& pose) = 0;
  virtual Rect contentBounds(bool strokes) const = 0;
  // Returns the bounds of the content transformed by `to`, cut to the mask.
  virtual Rect boundsBy(const Matrix& to, bool strokes) const;
  virtual bool hitsContent(Point local) const { return contentBounds(true).contains(local); }
  // True if this node can receive pointer events. Pictures and shapes can't: if one of them is hit, its innermost
  // container receives the events.
  virtual bool canBeTarget() const { return false; }
  virtual Node* targetAt(Point local) { return takesTaps && hitsContent(local) ? this : nullptr; }

  // Turns taps on or off for this node and everything in it. When off, taps go to the node below.
  virtual void tappable(bool on) { takesTaps = on; }

  virtual Container* asContainer() { return nullptr; }

  Node();
  ~Node() override;

 protected:
  std::vector<Ref<Dispatcher>> pathUp() override;
  bool inTree() const override { return true; }
  Rect cutToMask(const Rect& content, const Matrix& to) const;  // `content` is already transformed by `to`

 private:
  friend class Container;
  friend class Stage;
  struct Extras;  // properties that few nodes have
  Extras& extras();
  void drawWithEffects(DrawList& list, const Pose& pose);  // draws the node with its mask and its filters
  // Converts a point from the parent's space to this node's. Returns false if the node can't be hit there, because it
  // is hidden or masked.
  bool within(Point inParent, Point& local) const;
  Container* parent_ = nullptr;
  Stage* stage_ = nullptr;
  bool leaving_ = false;  // the node is about to leave the stage, and its listeners have been notified
  std::unique_ptr<Extras> extras_;
};

class Container : public Node {
 public:
  ~Container() override;
  // The last child is on top. Adding a child removes it from its old parent. If it is already here, it moves to the new
  // index.
  virtual Ref<Node> addChild(const Ref<Node>& child);
  virtual Ref<Node> addChildAt(const Ref<Node>& child, int index);
  virtual Ref<Node> removeChild(const Ref<Node>& child);  // ignores nodes that aren't children of this one
  virtual Ref<Node> removeChildAt(int index);             // returns null if there is no such child
  void removeChildren();
  void moveChild(const Ref<Node>& child, int index);
  Ref<Node> childAt(int index) const;
  int childIndex(const Node* child) const;  // returns -1 if `child` isn't a child of this node
  Ref<Node> childByName(std::string_view name) const;
  int childCount() const { return int(children_.size()); }
  const std::vector<Ref<Node>>& children() const { return children_; }
  bool contains(const Node* node) const;  // true for this node and everything below it
  template <class F>
  void eachBelow(F&& visit) const {  // visits parents before their children
    for (auto& child : children_) {
      visit(child);
      if (auto inner = child->asContainer()) inner->eachBelow(visit);
    }
  }

  bool childrenTakeTaps = true;  // false: taps on anything in this container go to the container
  void tappable(bool on) override { takesTaps = childrenTakeTaps = on; }
  bool handCursor = false;

  void drawContent(DrawList& list, const Pose& pose) override;
  Rect contentBounds(bool strokes) const override;
  Rect boundsBy(const Matrix& to, bool strokes) const override;
  bool hitsContent(Point local) const override;
  bool canBeTarget() const override { return true; }
  Container* asContainer() override { return this; }
  Node* targetAt(Point local) override;

 private:
  std::vector<Ref<Node>> children_;
};
