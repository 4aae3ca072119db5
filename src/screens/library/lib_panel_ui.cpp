#include "screens/library/lib_panel_ui.h"

#include "runtime/text/text_field.h"

FIELDS_OF(LibPanelUI, UIComponent, text_empty, list_lib, switch_tab, btn_close)

void LibPanelUI::showCount(size_t unlocked, int all) {
  text_empty->text(std::to_string(unlocked) + "/" + std::to_string(all));
}
