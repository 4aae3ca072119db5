/*
 * Passes the entered name to MasterCenter and closes only if the name was changed; an empty name
 * gets a message and sends no request.
 */
#include "screens/home/change_name_panel.h"

#include "game/centers/session/master_center.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

void ChangeNamePanel::init() {
  dim();
  closeOnBack();
}

void ChangeNamePanel::take(const std::string& name) {
  if (name.empty()) return Alert::showMsg(lang("角色名不能为空！"));
  MasterCenter::getIns()->changeName(name, on<&ChangeNamePanel::answered>(this));
}

void ChangeNamePanel::answered(bool changed) {
  if (changed) showOut();
}
