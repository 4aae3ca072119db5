/*
 * Defines the shared skin's field list and writes the unlocked and total numbers as a fraction.
 */
#include "screens/library/lib_panel_ui.h"

#include "runtime/text/text_field.h"
#include "ui/texts/figures.h"

FIELDS_OF(LibPanelUI, UIComponent, text_empty, list_lib, switch_tab, btn_close)

void LibPanelUI::showCount(size_t unlocked, int all) { text_empty->text(fraction(int64_t(unlocked), all)); }
