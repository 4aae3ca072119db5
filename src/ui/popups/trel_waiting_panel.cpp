/*
 * Shows two texts, an optional bar and an animation that runs only while the panel is in use:
 * init() starts it at each showing, and reset() stops it when the panel is put away.
 */
#include "ui/popups/trel_waiting_panel.h"

#include "framework/sys_setting.h"
#include "runtime/display/clip.h"
#include "runtime/text/text_field.h"

FIELDS_OF(TRELWaitingPanelUI, UIComponent, text_text, text_text2, bar_bar, mc_mc)

void TRELWaitingPanelUI::onSkinComplete() {
  mc_mc->stop();
  bar_bar->visible = false;  // the bar stays hidden until setPanel() shows it
}

void TRELWaitingPanel::created() {
  TRELPopPanel::created();
  ui = make<TRELWaitingPanelUI>(SysSetting::trelWaitingPanel);
  Rect size = ui->bounds(ui.get());
  // Puts the middle of the drawing on the panel's origin: with a left edge at -10 and a width of
  // 200, x becomes -90.
  ui->x = -size.x - size.width / 2;
  ui->y = -size.y - size.height / 2;
  addChild(ui);
}

// Skips TRELPopPanel's empty override.
void TRELWaitingPanel::stageResizeAndKeepInCenter() { BasePopPanel::stageResizeAndKeepInCenter(); }

Ref<TRELWaitingPanel> TRELWaitingPanel::setPanel(const std::string& text, const std::string& text2, bool showbar) {
  ui->text_text->text(text);
  ui->text_text2->text(text2);
  if (showbar) ui->bar_bar->visible = true;
  return refTo(this);
}

void TRELWaitingPanel::init() { ui->mc_mc->play(); }

void TRELWaitingPanel::reset() { ui->mc_mc->stop(); }
