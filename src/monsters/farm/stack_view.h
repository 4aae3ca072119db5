#pragma once
// One slot of the hatchery. It is locked, empty, holds an egg that shakes more often as its time runs out, or is the
// nest of a young or grown monster. A tap buys the slot, fills it or shows its monster. Drags are sent to the ground as
// bubbling events (QELEvent::STACK_DRAG and STACK_DRAG_OVER).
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
  enum Look { BLOCK = -2, EMPTY, EGG, CHILD, GROWN };  // EGG and above equal the monster's stage (MonsterVo::mode)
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
  // Sent before the egg picker opens and after it closes; both bubble.
  static constexpr auto CHOOSING = "stackChoosing", CHOSEN = "stackChosen";

  explicit StackView(bool vipMode = false) : vipMode(vipMode), ui(make<StackViewUI>(vipMode)) {}

  const bool vipMode;  // true: only usable while the keeper has VIP days left
  const Ref<StackViewUI> ui;
  int position = 0;
  Ref<StackVo> vo;  // null: not bought yet
  StackViewUI::Look curmode = StackViewUI::BLOCK;

  void init(const Ref<StackVo>& stack);  // call it again when the slot has been bought
  void update();
  void startOrResume();
  void pause();
  void dispose() override;

 protected:
  void created() override;

 private:
  Ref<MonsterVo> mon() const;  // in the stage in which the player last saw it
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

  Subscriptions subscriptions_;
  Ref<Gesturer> gesture_;
  Ref<VuSprite> img_;
  Ref<Motion> shake_;
  Jumper barJumper_{5};
  double imgY_ = 0;  // the picture's position when it isn't animated
};
