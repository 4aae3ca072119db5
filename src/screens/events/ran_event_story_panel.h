#pragma once
// Plays the story of a random event instead of the current screen, opens that screen again, and reports the player's
// answer. If the story has no question, onYes is called.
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
