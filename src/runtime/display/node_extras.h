#pragma once
// Used only by the runtime: properties that few nodes have, and the cached picture of a node with effects.
#include "runtime/display/node.h"
#include "runtime/pixels/rasters.h"

struct Node::Extras {
  ColourTransform colour;  // the colour transform, except for the alpha multiplier, which is Node::alpha
  std::vector<Filter> filters;
  Weak<Node> mask;
  Weak<Node> masked;  // the node that is clipped by this one
  Blend blend = Blend::NORMAL;

  // The subtree as one picture. It is drawn again only if its draw list has changed.
  struct Drawn {
    DrawList list, maskList;
    std::vector<Filter> filters;
    Point scale;  // device pixels per pixel of the node's own space
    Ref<Pixels> pixels;
    Point origin;  // position of the pixels, at that scale
    Zoom zoom;

    // Draws `content` to `pixels`, unless they already show the same content. `shape` is the content of the mask, or
    // null without a mask.
    void renew(DrawList content, DrawList* shape, const std::vector<Filter>& by, Point at, int border);
  };
  std::unique_ptr<Drawn> drawn;
};
