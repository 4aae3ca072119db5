/*
 * Starts a farm event as a story or a picture and leads on to its reward, by way of a mini-game if
 * the picture has one. Meanwhile it listens for RANDOM_EVENT_CHANGE, which ends the event early.
 * Accepting, declining and expiry all lead to stopListening.
 */
#include "screens/farm/farm_event.h"

#include "game/centers/farm/random_event_center.h"
#include "game/centers/session/pos_center.h"
#include "game/model/qel_event.h"
#include "game/model/random_event_vo.h"
#include "screens/events/ran_event_story_panel.h"
#include "screens/shared/menu/main_menu.h"
#include "screens/shared/places/mini_game_hooks.h"
#include "screens/shared/rewards/reward_show_panel.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

static const bool startFarmEventHooked =
    startFarmEvent.shownBy([](const Ref<RandomEventVo>& event, const Callback<>& done) {
      FarmEvent::getIns()->startEvent(*event, MainMenu::getIns()->curPanel());
      done();
    });

void FarmEvent::startEvent(const RandomEventVo& event, const Ref<TRELPopPanel>& curPanel) {
  eventClose_ = false;
  QELEvent::RANDOM_EVENT_CHANGE.subscribe(on<&FarmEvent::changed>(this));
  Callback<> no = on<&FarmEvent::stopListening>(this);
  // A story passes 0 to finish, so no mini-game follows it here.
  if (event.hasStory())
    return RanEventStoryPanel::getIns()->startEvent(event, curPanel, on<&FarmEvent::finish>(this, 0), no);
  auto picture = make<FarmEventImgPanel>();
  picture->markMiniGame(event.miniGame() > 0);
  picture->startShow(event, true, on<&FarmEvent::finish>(this, event.miniGame()), no);
  picture_ = picture;
}

void FarmEvent::stopListening() { QELEvent::RANDOM_EVENT_CHANGE.unsubscribe(on<&FarmEvent::changed>(this)); }

void FarmEvent::changed() {
  stopListening();
  // Nothing here closes the story panel, so its finish can still arrive. The flag then keeps it
  // from asking for a reward.
  eventClose_ = true;
  Alert::showMsg(lang("事件结束了..."));
  if (auto picture = picture_.lock(); picture && picture->showing()) picture->showOut();
}

void FarmEvent::finish(int miniGame) {
  // Comes before the request, so that a change caused by finishing the event isn't taken for its
  // expiry.
  stopListening();
  if (!eventClose_) RandomEventCenter::getIns()->finishFarmEvent(on<&FarmEvent::finished>(this, miniGame));
}

void FarmEvent::finished(int miniGame, const Ref<RewardResultVo>& reward) {
  if (miniGame > 0)
    playMiniGame(miniGame, on<&FarmEvent::reveal>(this, reward));
  else
    reveal(reward);
}

void FarmEvent::reveal(const Ref<RewardResultVo>& reward) {
  if (reward) RewardShowPanel::showByVo(*reward);
}
