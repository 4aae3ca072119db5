#pragma once
// Shows the eggs of one draw, one per tap. An egg flies out of the machine as a shadow, lands, and shows its colours
// and stars. A rabbit announces the first egg with four stars, and another one the first egg with five. The panel that
// uses this class adds it to itself, keeps its skip button above it, and disposes it at UIEvent::SHOW_OVER.
#include "framework/display/vu_sprite.h"
#include "screens/shared/next_tap.h"

class Clip;
class EggVo;
class Tween;
class VuButton;

class GachaShow : public VuSprite {
 public:
  void buildView(std::vector<Ref<EggVo>> eggs, const Ref<VuButton>& btnJump, const std::string& showType = "2");
  void skip();  // shows all eggs in RewardShowPanel, and then ends
  void dispose() override;
  // The title of RewardShowPanel after skip(), for eggs that don't belong to the keeper yet.
  std::string skipTitle;

 private:
  void showHint();
  void start();
  void eggLeaves();
  void jump(const char* rabbitClass, const char* voice);
  void passRabbit();
  void flyOut(const EggVo& egg);
  void fall();
  void land();
  void reveal();
  void hideStars();
  void goOn();
  void offerSkip(bool offered);
  void over();

  std::vector<Ref<EggVo>> eggs_;
  size_t shown_ = 0;  // number of eggs that have left the machine
  int rabbits_ = 0;   // number of rabbits that have jumped
  Ref<VuButton> btnJump_;
  Ref<NextTap> nextTap_ = make<NextTap>();
  Ref<Clip> machine_, hint_, rabbit_, backdrop_, stars_;
  Ref<Container> opening_;  // the opening of the machine, where eggs and rabbits come out
  Ref<Container> egg_;
  Ref<Node> ring_, picture_;
  Ref<Tween> starPop_;
};
