// For tours, after the step "keeper": what event buttons and the event list open, without the way there.
#include "game/centers/quests/acti_center.h"
#include "screens/shared/qel_event_button.h"
#include "ui/scenes.h"

static const bool forge = addScene("forge", [] { QELEventButton::runAction(Value::object({{"action", "dazao"}})); });
static const bool collection = addScene("collection", [] {
  ActiCenter::getIns()->startEvent(Value::object({{"action", "monCol"}}));
});
