#pragma once
// Shows the tip of whatever the pointer rests on, and takes it away when the pointer or the target leaves. Most tips
// are texts: see TipCenter.
#include "ui/hints/base_tip.h"

// Where a tip stands; the MOBI ones keep clear of the finger.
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

  // Before the first tip. Without a container they go to LAYER_TIP.
  void startup(int normalDirection = TipDirectionType::RIGHT_DOWN, const Ref<Container>& container = nullptr);

  // Again for the same target: replaces what it has. A target may end without being removed here.
  // onObj: beside the target instead of the pointer. onMouse: follows the pointer. delay: ms; phones take the usual
  // 100 as none.
  void regist(const Ref<Node>& target, const Ref<BaseTip>& tip, const Value& data = {}, int direction = 0,
              bool onObj = false, bool onMouse = true, int delay = 100);
  void remove(const Ref<Node>& target);

  Ref<BaseTip> showTip(const Ref<Node>& target);  // now; none for a target without a tip
  Ref<BaseTip> hideTip(const Ref<Node>& target);  // none when nothing was shown
  bool isOnTip(const Ref<Node>& target) const;

  void tipIn(const Ref<BaseTip>& tip, int direction = 0, const Ref<Node>& target = nullptr);
  void tipOut(const Ref<BaseTip>& tip);

 private:
  struct Entry;
  Ref<Entry> find(const Node* target) const;
  void over(Event& event);
  void out(Event& event);  // the pointer leaves, or the target does
  Ref<Container> container_;
  std::unordered_map<const Node*, Ref<Entry>> entries_;
  Ref<BaseTip> current_;
  Weak<Node> shownFor_;
  size_t tidyAt_ = 64;  // entries whose targets are gone are dropped when there are that many
};
