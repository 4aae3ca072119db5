#pragma once
// The part of a cell or card that shows a Thing: the plate of its rank, its picture and its count. The art decides on
// the sizes. A component derives from it beside its own base, lists the three fields and calls fitFace() once bound.
#include "screens/shared/things/thing.h"

class Node;
class VuBitTextField;
class VuImgContainer;

class ThingFace {
 public:
  Ref<VuImgContainer> container_bg, container_item;
  Ref<VuBitTextField> text_num;  // the art may leave it out

 protected:
  void fitFace(const Ref<Node>& lit = nullptr);  // what lights up under a finger; else the plate
  void paint(const Thing& thing);                // with its count where it stacks; kind NONE: an empty plate
  void showCount(const std::string& markup);     // another than paint() wrote
  void showNeed(const Thing& thing);             // its count, red while the bag holds fewer
  static std::string needTip(const Thing& thing, const std::string& source);  // name, how many are owned, where from
};
