#pragma once
// Shows the tip of the node under the pointer, and hides it when the pointer or the node leaves. Most tips are texts:
// see TipCenter.
#include "ui/hints/base_tip.h"

// Where a tip appears. The MOBI directions leave room for the player's finger.
namespace TipDirectionType {
enum : int {
  NORMAL = 0,
  UP = 1,
  DOWN = 2,
  LEFT = 3,
  RIGHT = 4,
  LEFT_UP_HALF = 5,
  LEFT_UP = 6,
  LEFT_DOWN = 6,
  RIGHT_UP = 7,
  RIGHT_DOWN = 8,
  MOBI_UP = 9,
  MOBI_UP2 = 10,
  MOBI_UP3 = 11,
  MOBI_UP4 = 12,
  MOBI_UP5 = 12
};
}

class TipDriver : public Singleton {
 public:
  static Ref<TipDriver> getInstance() { return getInstanceOrCreate<TipDriver>(); }

  int normalDirectionType = TipDirectionType::RIGHT_DOWN;

  // Call before the first tip. Without a container, tips go to LAYER_TIP.
  void startup(int normalDirection = TipDirectionType::RIGHT_DOWN, const Ref<Container>& container = nullptr);

  // Registers a tip for a target, and replaces an earlier one. A target may be destroyed without remove(). `onObj`
  // shows the tip beside the target instead of the pointer. With `onMouse`, the tip follows the pointer. `delay` is in
  // ms; on phones, the default of 100 counts as 0.
  void regist(const Ref<Node>& target, const Ref<BaseTip>& tip, const Value& data = {}, int direction = 0,
              bool onObj = false, bool onMouse = true, int delay = 100);
  void remove(const Ref<Node>& target);

  Ref<BaseTip> showTip(const Ref<Node>& target);  // shows it now; returns null if the target has no tip
  Ref<BaseTip> hideTip(const Ref<Node>& target);  // returns null if the tip wasn't shown
  bool isOnTip(const Ref<Node>& target) const;

  void tipIn(const Ref<BaseTip>& tip, int direction = 0, const Ref<Node>& target = nullptr);
  void tipOut(const Ref<BaseTip>& tip);

 private:
  struct Entry;
  Ref<Entry> find(const Node* target) const;
  void over(Event& event);
  void out(Event& event);  // called when the pointer or the target leaves
  Ref<Container> container_;
  std::unordered_map<const Node*, Ref<Entry>> entries_;
  Ref<BaseTip> current_;
  Weak<Node> shownFor_;
  size_t cleanUpAt_ = 64;  // number of entries at which those of destroyed targets are removed
};
