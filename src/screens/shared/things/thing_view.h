#pragma once
// The part of a cell or card that shows a Thing: the plate for its rank, its picture and its count. The art defines
// their sizes. A component derives from ThingView as a second base, lists the three fields below, and calls fitView()
// in onSkinComplete().
#include "screens/shared/things/thing.h"

class Node;
class VuBitTextField;
class VuImgContainer;

class ThingView {
 public:
  Ref<VuImgContainer> container_bg, container_item;
  Ref<VuBitTextField> text_num;  // null if the art has none

 protected:
  void fitView(const Ref<Node>& lit = nullptr);  // lit: the node that lights up under a touch; null: the plate
  void paint(const Thing& thing);                // also shows the count if the thing stacks; kind NONE: an empty plate
  void showCount(const std::string& markup);     // replaces the count that paint() shows
  void showNeed(const Thing& thing);             // shows the count, in red if the bag holds fewer
  static std::string needTip(const Thing& thing, const std::string& source);  // name, number in the bag, and source
};
