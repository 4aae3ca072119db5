#pragma once
// A cached clip that is driven by the labels of its frames: a status segment that loops, and actions that play some
// times over it. A frame labelled "event_hit" sends an event "hit" from the clip.
#include <unordered_map>

#include "framework/frames/bit_movie_clip.h"
#include "framework/vu_event.h"

class MovierEvent : public VuEvent {
 public:
  using VuEvent::VuEvent;
  static constexpr const char* ACTION_COMPLETE = "actionComplete";  // its data: the label of the action
};

class Movier : public BitMovieClip {
 public:
  using BitMovieClip::BitMovieClip;

  const std::unordered_map<std::string, int>& labelDic() const { return labels_; }  // frame index from 0
  std::string statusMovie = "empty_label_name";

  void gotoStatus(const std::string& name);  // shows at once, or after the action that plays
  // A loop count of 0 repeats until another action or breakAction().
  void gotoAction(const std::string& name, int loop = 1, bool stopWhenEnd = false);
  void breakAction();  // without its event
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
