/*
 * Hands a random event to StoryPanel, keeps the latest answer in storyAnswer_, and picks the
 * callback from it when the story ends.
 */
#include "screens/events/ran_event_story_panel.h"

#include "game/model/random_event_vo.h"
#include "story/story_panel.h"

void RanEventStoryPanel::startEvent(const RandomEventVo& event, const Ref<TRELPopPanel>& curPanel,
                                    const Callback<>& onYes, const Callback<>& onNo) {
  // This object is shared by all events, so an earlier "false" would otherwise decide a story
  // without a question.
  storyAnswer_ = true;
  StoryPanel::getIns()->start(event.story(), on<&RanEventStoryPanel::ended>(this, curPanel, onYes, onNo),
                              {.openPanel = curPanel, .answered = on<&RanEventStoryPanel::answered>(this)});
}

void RanEventStoryPanel::answered(const std::string& answer) { storyAnswer_ = answer == "true"; }

void RanEventStoryPanel::ended(const Ref<TRELPopPanel>& curPanel, const Callback<>& onYes, const Callback<>& onNo) {
  if (curPanel) curPanel->reopen();
  (storyAnswer_ ? onYes : onNo)();
}
