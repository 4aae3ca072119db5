#pragma once
// Inside the runtime only: what a node has besides its place, and what was last drawn through its effects.
#include "runtime/display/node.h"
#include "runtime/pixels/rasters.h"

struct Node::Extras {
  ColourTransform colour;  // its alpha multiplier stands in Node::alpha
  std::vector<Filter> filters;
  Weak<Node> mask;
  Weak<Node> masked;  // whom this node clips
  Blend blend = Blend::NORMAL;

  // The subtree as one picture: drawn again only when its list changes.
  struct Drawn {
    DrawList list, maskList;
    std::vector<Filter> filters;
    Point scale;  // device pixels a pixel of the node's own space
    Ref<Pixels> pixels;
    Point origin;  // of the pixels, at that scale
    Zoom zoom;

    // What shows of the content, unless that is in the pixels already. Without a mask, `shape` is null.
    void renew(DrawList content, DrawList* shape, const std::vector<Filter>& by, Point at, int border);
  };
  std::unique_ptr<Drawn> drawn;
};
