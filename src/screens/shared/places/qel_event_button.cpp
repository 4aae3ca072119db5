/*
 * Shows a button as its table row demands and carries out the row's action on a tap.
 * loadByBtnData() stores the row in curData and sets visibility, picture and darkness from it. A
 * tap checks the conditions again with passed(), then either calls runAction() or tells the player
 * why nothing opens. A change of day loads the stored row again.
 */
#include "screens/shared/places/qel_event_button.h"

#include "framework/frames/net_bit_img.h"
#include "game/centers/session/game.h"
#include "game/model/condition_vo.h"
#include "game/model/history_vo.h"
#include "game/model/qel_event.h"
#include "runtime/core/lists.h"
#include "screens/events/roll_panel.h"
#include "screens/explore/explore_panel.h"
#include "screens/gacha/gacha_panel.h"
#include "screens/gacha/time_egg_panel.h"
#include "screens/shop/exchange_panel.h"
#include "screens/shop/shop_list_panel.h"
#include "screens/topup/pay_point_panel.h"
#include "screens/workshop/equip_exchange_panel.h"
#include "story/story_panel.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

namespace {
constexpr double DARK = 0.8;
}

void QELEventButton::created() {
  VuLightButton::created();
  QELEvent::DAY_CHANGE.subscribe(on<&QELEventButton::dayChanged>(this));
}

// Updates a visible button, because its event may have ended. A hidden button stays hidden, because its screen may have
// hidden it.
void QELEventButton::dayChanged() {
  if (visible) loadByBtnData(curData);
}

void QELEventButton::loadByBtnData(const Value& data) {
  visible = data["open"].flag();
  // A closed row isn't stored, so curData keeps the last row that was open.
  if (!visible) return;
  curData = data;
  showPicture();
  if (data["hideBeforePass"].flag()) visible = passed();
  if (data["darkBeforePass"].flag()) {
    enabled(passed());
    // This runs again at every load, so a strength of 0 also takes away the darkness of an earlier
    // showing once the conditions are met.
    colour(ColourTransform::tint(0, passed() ? 0 : DARK));
  }
  onClick(on<&QELEventButton::eventBtnClickHandler>(this), data["action"].none());
}

void QELEventButton::showPicture() {
  auto src = curData["img"].text();
  // Keeps the present picture if the row names none or the same one, so a repeated showing doesn't
  // load it again.
  if (src.empty() || (img && img->src() == src)) return;
  if (img) return img->src(src);
  img = make<NetBitImg>(src);
  img->moveTo(curData["floatX"].num(), curData["floatY"].num());
  addChild(img);
}

// All three conditions must hold. An empty passTask or passStage counts as fulfilled.
bool QELEventButton::passed() const {
  auto task = curData["passTask"].text(), stage = curData["passStage"].text();
  auto& history = *Master->history;
  return ConditionVo(curData["condition"]).check() && (task.empty() || under(history.passTask, task)) &&
         (stage.empty() || history.passStage.contains(stage));
}

void QELEventButton::eventBtnClickHandler() {
  if (passed()) return runAction(curData);
  // Brings the button up to date, since its state may have changed after the last showing. This
  // can also hide it, which the next line checks.
  loadByBtnData(curData);
  // The event has ended while the button was visible. In time zones west of China, events end before DAY_CHANGE is
  // sent, so dayChanged() hasn't hidden the button yet.
  if (!visible) return Alert::showMsg(lang("活动已经结束了。"));
  // A story takes precedence over the message. The general message appears only if the row has
  // neither.
  if (auto story = curData["unpassStory"].text(); !story.empty()) return StoryPanel::getIns()->start(story);
  Alert::showMsg(curData["unpassMsg"].none() ? lang("好像还不能使用这个功能...") : curData["unpassMsg"].text());
}

// Works only with the row it is given, not with curData, so other code can run an action without a
// button.
void QELEventButton::runAction(const Value& data) {
  using Action = QELEventButtonAction;
  auto action = data["action"].text();
  auto& para = data["actionPara"];
  if (action == Action::STORY) return StoryPanel::getIns()->start(para["story"].text());
  if (action == Action::EXCHANGE) return ExchangePanel::getIns()->popInExchange(para["team"].text());
  if (action == Action::GACHA) return GachaPanel::popInGacha(para["id"].text());
  if (action == Action::SHOP) return ShopListPanel::showWithTeam(para["team"].text());
  if (action == Action::EXPLORE) return ExplorePanel::getIns()->show();
  if (action == Action::DAZAO) return EquipExchangePanel::getIns()->popIn();
  if (action == Action::TIMEEGG) return make<TimeEggPanel>()->popIn();
  if (action == Action::ROLLGAME) return make<RollPanel>(para["type"].text())->popIn();
  if (action == Action::TIMEPAY) return make<PayPointTimePanel>(para["team"].text())->popIn();
  // Reached by an action that no branch above handles, such as one from tables newer than this
  // client.
  Alert::yes("版本过低", "当前的客户端还不支持这个功能，快去更新客户端吧！");
}
