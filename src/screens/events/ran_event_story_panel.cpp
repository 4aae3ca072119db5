#include "screens/events/ran_event_story_panel.h"

#include "framework/vu_event.h"
#include "game/model/random_event_vo.h"
#include "story/story_panel.h"

void RanEventStoryPanel::startEvent(const RandomEventVo& event, const Ref<TRELPopPanel>& curPanel,
                                    const Callback<>& onYes, const Callback<>& onNo) {
  storyAnswer_ = true;
  auto story = StoryPanel::getIns();
  story->start(event.story(), on<&RanEventStoryPanel::ended>(this, curPanel, onYes, onNo), {.openPanel = curPanel});
  story->addEventListener(VuEvent::FEN_EVENT, on<&RanEventStoryPanel::answered>(this));
}

void RanEventStoryPanel::answered(VuEvent& event) { storyAnswer_ = event.data.text() == "true"; }

void RanEventStoryPanel::ended(const Ref<TRELPopPanel>& curPanel, const Callback<>& onYes, const Callback<>& onNo) {
  if (curPanel) curPanel->comeBack();
  (storyAnswer_ ? onYes : onNo)();
}
