// For tours, after the step "keeper": the form for a new name, without the way through the bag.
#include "screens/home/change_name_panel.h"
#include "ui/scenes.h"

static const bool known = addScene("rename", [] { make<ChangeNamePanel>()->popIn(); });
