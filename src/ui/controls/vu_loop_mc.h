#pragma once
// An art clip that loops while it is visible on the stage, beginning with its first frame each time. Otherwise it is
// stopped.
#include "runtime/display/clip.h"
#include "ui/controls/ui_component.h"

class VuLoopMC : public UIComponent {
 public:
  explicit VuLoopMC(Ref<Node> skin = nullptr);
  using UIComponent::skin;
  void skin(const Ref<Node>& clip) override;

  void play();
  void stop();
  void gotoAndPlay(int frame);
  void gotoAndPlay(const std::string& label);
  void gotoAndStop(int frame);
  void gotoAndStop(const std::string& label);

  Ref<Clip> mc;

  void onAddToStage() override;
  void onRemoveFromStage() override;
  void dispose() override;

 protected:
  void created() override;

 private:
  void follow();  // called in each frame, because `visible` is a plain field
  bool looping_ = false;
};
