#pragma once
// A cached clip that is controlled by the labels of its frames. A label begins a range of frames. One range is the
// status, which is repeated. Another one can interrupt it as an action, which plays a given number of times. A frame
// with the label "event_hit" sends the event "hit".
#include <unordered_map>

#include "framework/frames/bit_movie_clip.h"
#include "framework/vu_event.h"

class MovierEvent : public VuEvent {
 public:
  using VuEvent::VuEvent;
  // Sent when an action has ended; the event's data is the label of the action.
  static constexpr const char* ACTION_COMPLETE = "actionComplete";
};

class Movier : public BitMovieClip {
 public:
  using BitMovieClip::BitMovieClip;

  const std::unordered_map<std::string, int>& labelDic() const { return labels_; }  // label → frame index, from 0
  std::string statusMovie = "empty_label_name";

  void gotoStatus(const std::string& name);  // takes effect immediately, or after the current action
  // loop 0: repeats until another action or breakAction().
  void gotoAction(const std::string& name, int loop = 1, bool stopWhenEnd = false);
  void breakAction();  // doesn't send ACTION_COMPLETE
  void nextFrame() override;

 protected:
  void created() override;

 private:
  void show(const std::string& label);
  std::unordered_map<std::string, int> labels_;
  std::string action_;
  int loops_ = 0;
  bool stopWhenEnd_ = false;
};
