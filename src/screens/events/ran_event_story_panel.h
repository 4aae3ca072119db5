#pragma once
// Plays the story of a random event in place of a screen, brings that screen back, and tells how the keeper answered.
// A story that asks nothing counts as a yes.
#include "runtime/core/callback.h"

class RandomEventVo;
class TRELPopPanel;

class RanEventStoryPanel : public Singleton {
 public:
  static Ref<RanEventStoryPanel> getIns() { return getInstanceOrCreate<RanEventStoryPanel>(); }
  void startEvent(const RandomEventVo& event, const Ref<TRELPopPanel>& curPanel, const Callback<>& onYes = {},
                  const Callback<>& onNo = {});

 private:
  void answered(const std::string& answer);
  void ended(const Ref<TRELPopPanel>& curPanel, const Callback<>& onYes, const Callback<>& onNo);
  bool storyAnswer_ = true;
};
