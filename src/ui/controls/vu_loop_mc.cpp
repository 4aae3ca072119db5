/*
 * Plays an art clip in step with the node's visibility. While the node is on the stage, follow()
 * runs in each frame and compares visible with looping_, so it starts or stops the clip only when
 * the two differ.
 */
#include "ui/controls/vu_loop_mc.h"

VuLoopMC::VuLoopMC(Ref<Node> skin) : UIComponent(std::move(skin)) {}

void VuLoopMC::created() {
  UIComponent::created();
  tappable(false);
}

void VuLoopMC::skin(const Ref<Node>& clip) {
  // Null if the art isn't a clip; the playback calls then do nothing.
  mc = std::dynamic_pointer_cast<Clip>(clip);
  UIComponent::skin(clip);
  stop();
  looping_ = false;
  // If the node is already on the stage, the new clip must be started here.
  if (stage()) onAddToStage();
}

void VuLoopMC::onAddToStage() {
  addEventListener(Event::ENTER_FRAME, on<&VuLoopMC::follow>(this));
  follow();
}

void VuLoopMC::onRemoveFromStage() {
  removeEventListener(Event::ENTER_FRAME, on<&VuLoopMC::follow>(this));
  // Lets follow() start a visible clip at frame 1 again when the node returns.
  looping_ = false;
  stop();
}

void VuLoopMC::follow() {
  if (looping_ == visible) return;
  looping_ = visible;
  looping_ ? gotoAndPlay(1) : stop();
}

void VuLoopMC::play() {
  if (mc) mc->play();
}
void VuLoopMC::stop() {
  if (mc) mc->stop();
}
void VuLoopMC::gotoAndPlay(int frame) {
  looping_ = visible;  // marks the clip as already looping; otherwise follow() would restart it in the next frame
  if (mc) mc->gotoAndPlay(frame);
}
void VuLoopMC::gotoAndPlay(const std::string& label) {
  looping_ = visible;
  if (mc) mc->gotoAndPlay(label);
}
void VuLoopMC::gotoAndStop(int frame) {
  looping_ = visible;
  if (mc) mc->gotoAndStop(frame);
}
void VuLoopMC::gotoAndStop(const std::string& label) {
  looping_ = visible;
  if (mc) mc->gotoAndStop(label);
}

void VuLoopMC::dispose() {
  stop();
  UIComponent::dispose();
}
