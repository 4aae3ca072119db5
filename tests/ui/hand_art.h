/*
 * Clips, boxes and text fields are put together by hand, so that tests can lay out a screen of
 * named nodes. `box` builds on `clip` and adds a filled shape, which gives the clip its size.
 */
#pragma once
// Builds art in code, for tests that need no packages.
#include "runtime/display/art_class.h"
#include "runtime/display/shape.h"
#include "runtime/text/text_field.h"

namespace hand {
inline Ref<Clip> clip(const std::string& name, std::initializer_list<Ref<Node>> children = {}, int frames = 1) {
  auto art = std::make_shared<ArtClass>();
  art->frames = frames;
  auto made = make<Clip>(art);
  made->name = name;
  for (auto& child : children) made->addChild(child);
  return made;
}

inline Ref<Clip> box(const std::string& name, const Rect& at, int frames = 1) {
  auto area = make<Shape>();
  // The shape starts at (0, 0) because the clip itself is moved to the position.
  area->fillRect({0, 0, at.width, at.height}, 0xFFFFFF);
  auto made = clip(name, {area}, frames);
  made->x = at.x;
  made->y = at.y;
  return made;
}

inline Ref<TextField> text(const std::string& name, const std::string& shown = "") {
  auto made = make<TextField>();
  made->name = name;
  made->text(shown);
  return made;
}
}  // namespace hand
