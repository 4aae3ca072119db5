// For tours, after the step "keeper": what an event button opens, without the way there.
#include "screens/shared/qel_event_button.h"
#include "ui/scenes.h"

static const bool forge = addScene("forge", [] { QELEventButton::runAction(Value::object({{"action", "dazao"}})); });
