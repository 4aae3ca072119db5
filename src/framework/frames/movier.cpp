/*
 * Lets frame labels steer a cached clip. created() indexes the labels, show() jumps to one of
 * them, and nextFrame() reads the label of the frame just reached to send an event, repeat or end
 * the action, or return to the status. As long as action_ isn't empty, it takes precedence over
 * statusMovie.
 */
#include "framework/frames/movier.h"

#include "framework/frames/bit_frame.h"

void Movier::created() {
  BitMovieClip::created();
  labels_[statusMovie] = 0;
  for (int i = 0; i < (bitFrameCollector ? bitFrameCollector->length() : 0); ++i)
    if (auto frame = bitFrameCollector->get(i); frame && !frame->label.empty()) labels_[frame->label] = i;
}

void Movier::show(const std::string& label) {
  auto at = labels_.find(label);
  gotoFrameFlag(at == labels_.end() ? 1 : at->second + 1);
}

void Movier::gotoStatus(const std::string& name) {
  if (name == statusMovie) return;
  statusMovie = name;
  if (action_.empty()) show(name);
}

void Movier::gotoAction(const std::string& name, int loop, bool stopWhenEnd) {
  if (!action_.empty()) breakAction();
  action_ = name;
  loops_ = loop;
  stopWhenEnd_ = stopWhenEnd;
  show(name);
}

void Movier::breakAction() {
  loops_ = 0;
  action_.clear();
  show(statusMovie);
}

void Movier::nextFrame() {
  BitMovieClip::nextFrame();
  auto label = currentFrameLabel();
  if (label.empty()) return;
  if (label.starts_with("event_")) {
    auto type = label.substr(6);
    dispatchEvent(type.substr(0, type.find('_')));
  } else if (!action_.empty()) {
    if (label == action_) return;
    // With loops_ = 2 the first end leaves 1 and repeats, the second leaves 0 and ends. A start
    // value of 0 becomes -1 and so keeps repeating.
    if (--loops_ != 0) return show(action_);
    // Emptied before the event is sent, so that a listener can start the next action without
    // interrupting this one.
    auto ended = std::exchange(action_, {});
    stopWhenEnd_ ? stop() : show(statusMovie);
    dispatchEvent(MovierEvent(MovierEvent::ACTION_COMPLETE, ended));
  } else if (label != statusMovie) {
    show(statusMovie);
  }
}
