#pragma once
// One slot of the hatchery: locked, empty, with an egg that shakes more as its time runs out, or the nest of a young or
// grown monster. A tap buys it, fills it or shows its monster; a drag goes up the tree to the ground
// (QELEvent::STACK_DRAG and STACK_DRAG_OVER).
#include "framework/channel.h"
#include "framework/drivers/jumper.h"
#include "ui/controls/ui_component.h"

class Clip;
class EggVo;
class Gesturer;
class MonsterVo;
class Motion;
class StackVo;
class VuBar;
class VuEvent;

struct StackViewUI : UIComponent {
  enum Look { BLOCK = -2, EMPTY, EGG, CHILD, GROWN };  // from EGG on, the monster's stage
  explicit StackViewUI(bool vipMode) : UIComponent(vipMode ? "ui.StackViewVipUI" : "ui.StackViewUI") {}
  Ref<Node> mc_front, mc_empty, mc_child, mc_block;
  Ref<Clip> mc_finish;
  Ref<Container> container_img;
  Ref<VuBar> bar_time;
  FIELDS_IN_CPP
  void show(Look look);
};

class StackView : public VuSprite {
 public:
  static constexpr auto CHOOSING = "stackChoosing", CHOSEN = "stackChosen";  // up the tree, around the egg picker

  explicit StackView(bool vipMode = false) : vipMode(vipMode), ui(make<StackViewUI>(vipMode)) {}

  const bool vipMode;  // for keepers with VIP days only
  const Ref<StackViewUI> ui;
  int position = 0;
  Ref<StackVo> vo;  // none: not bought
  StackViewUI::Look curmode = StackViewUI::BLOCK;

  void init(const Ref<StackVo>& stack);  // again when it has been bought
  void update();
  void startOrResume();
  void pause();
  void dispose() override;

 protected:
  void created() override;

 private:
  Ref<MonsterVo> mon() const;  // as its keeper last saw it
  bool barred() const;
  void showPicture(const MonsterVo& held);
  void showTime(const MonsterVo& held);
  void secondHandler();
  void shakeEgg();
  void addStackHandler(const Ref<MonsterVo>& laid);
  void clickHandler(Event& event);
  void dragHandler();
  void buyVipHandler();
  void addEgg(const Ref<EggVo>& egg);

  Hearing hearing_;
  Ref<Gesturer> gesture_;
  Ref<VuSprite> img_;
  Ref<Motion> shake_;
  Jumper barJumper_{5};
  double imgY_ = 0;  // where the picture rests
};
