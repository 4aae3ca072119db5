#pragma once
// The display tree. A parent holds its children by Ref, a child knows its parent by plain pointer.
// What only stores is a plain field: the drawing compares what it would draw, so no change needs a notice. What
// computes, notifies or is overridden is a pair value() and value(v).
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
  double rotation = 0;  // degrees clockwise; reads back as it was set
  double skew = 0;      // degrees that the y axis leans beyond the rotation
  double alpha = 1;     // 0 still takes input
  bool visible = true;
  bool takesTaps = true;  // false: taps go to what lies below

  Container* parent() const { return parent_; }
  Stage* stage() const { return stage_; }  // none while off the stage; still readable in "removedFromStage"

  // Position, scale, rotation and skew as one.
  Matrix matrix() const;
  void matrix(const Matrix& m);
  Matrix stageMatrix() const;  // from this node's space to the stage's, or to the top of its tree

  // The size of what is drawn, in the parent's space and with the own scale; never negative. Writing changes the
  // scale so that the size fits; a node without content keeps its scale.
  virtual double width() const;
  virtual void width(double w);
  virtual double height() const;
  virtual void height(double h);
  // All that is drawn, invisible children included, masked content cut to the mask; empty at the origin if nothing.
  Rect bounds(const Node* inSpaceOf) const;
  Rect outline(const Node* inSpaceOf) const;  // the same without strokes

  Point toLocal(Point stagePoint) const;
  Point toStage(Point point) const;
  Point pointer() const;  // the last known pointer position (the first finger's), in this node's space
  // The box, or with `shape` what is drawn.
  virtual bool hitTestPoint(double stageX, double stageY, bool shape = false) const;

  ColourTransform colour() const;  // its alpha multiplier is `alpha`
  void colour(const ColourTransform& c);
  const std::vector<Filter>& filters() const;
  void filters(std::vector<Filter> all);
  Ref<Node> mask() const;  // clips this node by its shape; isn't drawn itself and takes no input
  void mask(const Ref<Node>& node);
  bool isMask() const;
  void blend(Blend b);
  bool cacheAsBitmap = false;  // a hint

  void draw(DrawList& list, const Pose& above);  // with own matrix, colour, mask and filters

  // What a kind of node is made of, in its own space.
  virtual void drawContent(DrawList& list, const Pose& pose) = 0;
  virtual Rect contentBounds(bool strokes) const = 0;
  virtual Rect boundsBy(const Matrix& to, bool strokes) const;  // of the content after `to`, cut to the mask
  virtual bool hitsContent(Point local) const { return contentBounds(true).contains(local); }
  // The search for a pointer's target. Pictures and shapes are hit but hand the event to their innermost container.
  virtual bool canBeTarget() const { return false; }
  virtual Node* targetAt(Point local) { return takesTaps && hitsContent(local) ? this : nullptr; }

  // Whether it takes taps, it and all that it holds; else they go to what lies below.
  virtual void tappable(bool on) { takesTaps = on; }

  virtual Container* asContainer() { return nullptr; }

  Node();
  ~Node() override;

 protected:
  std::vector<Ref<Dispatcher>> pathUp() override;
  bool inTree() const override { return true; }
  Rect cutToMask(const Rect& content, const Matrix& to) const;  // both after `to`

 private:
  friend class Container;
  friend class Stage;
  struct Extras;  // what few nodes have
  Extras& extras();
  void drawWithEffects(DrawList& list, const Pose& pose);  // through masks and filters
  // Where a point of the parent's space falls in this node. False where it can't be hit: hidden or masked away.
  bool within(Point inParent, Point& local) const;
  Container* parent_ = nullptr;
  Stage* stage_ = nullptr;
  bool leaving_ = false;  // the stage, and has been told
  std::unique_ptr<Extras> extras_;
};

class Container : public Node {
 public:
  ~Container() override;
  // The last child is on top. Adding takes the child out of its old parent; a present child moves to the place.
  virtual Ref<Node> addChild(const Ref<Node>& child);
  virtual Ref<Node> addChildAt(const Ref<Node>& child, int index);
  virtual Ref<Node> removeChild(const Ref<Node>& child);  // a foreign one is left alone
  virtual Ref<Node> removeChildAt(int index);             // none when there is no such child
  void removeChildren();
  void moveChild(const Ref<Node>& child, int index);
  Ref<Node> childAt(int index) const;
  int childIndex(const Node* child) const;  // -1: not here
  Ref<Node> childByName(std::string_view name) const;
  int childCount() const { return int(children_.size()); }
  const std::vector<Ref<Node>>& children() const { return children_; }
  bool contains(const Node* node) const;  // itself or anything below it
  template <class F>
  void eachBelow(F&& visit) const {  // parents before their children
    for (auto& child : children_) {
      visit(child);
      if (auto inner = child->asContainer()) inner->eachBelow(visit);
    }
  }

  bool childrenTakeTaps = true;  // false: this container is the target for all in it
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
