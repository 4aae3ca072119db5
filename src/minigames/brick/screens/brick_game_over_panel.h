#pragma once
// The result of a match. show() gives the player the coins and points at once; the panel then counts them up part by
// part, and leads back to the stages.
#include "minigames/brick/brick_result.h"
#include "minigames/brick/screens/brick_screen.h"
#include "runtime/display/clip.h"
#include "runtime/text/text_field.h"

struct BrickGameOverUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<Clip> mc_winlose, mc_yanhua, mc_unlock, container_hero;
  Ref<TextField> text_stage, text_tishi, text_stagemoney, text_time, text_hp, text_money;
  Ref<VuButton> btn_back;
  FIELDS_IN_CPP
};

class BrickGameOverPanel : public BrickScreen {
 public:
  static auto getInstance() { return Singleton::getInstanceOrCreate<BrickGameOverPanel>(); }
  Ref<BrickGameOverUI> ui = make<BrickGameOverUI>("ui.BrickGameOverUIMobi");

  void show(const BrickResult& result);  // the result for the chosen stage and hero (BrickGroundCenter)
  void init() override;

 protected:
  void created() override;
  void closeHandler() override;

 private:
  void showHero();
  void count(size_t part, int sum);
  void finish();

  BrickResult::Pay pay_;
  bool win_ = false, firstWin_ = false;
  double titleY_ = 0, buttonY_ = 0;  // initial positions, as in the drawing
};
