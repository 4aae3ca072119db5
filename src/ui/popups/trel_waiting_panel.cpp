#include "ui/popups/trel_waiting_panel.h"

#include "framework/sys_setting.h"
#include "runtime/display/clip.h"
#include "runtime/text/text_field.h"

FIELDS_OF(TRELWaitingPanelUI, UIComponent, text_text, text_text2, bar_bar, mc_mc)

void TRELWaitingPanelUI::onSkinComplete() {
  if (mc_mc) mc_mc->stop();
  if (bar_bar) bar_bar->visible = false;  // until a text comes with it
}

void TRELWaitingPanel::created() {
  TRELPopPanel::created();
  ui = make<TRELWaitingPanelUI>(SysSetting::trelWaitingPanel);
  Rect size = ui->bounds(ui.get());
  ui->x = -size.x - size.width / 2;
  ui->y = -size.y - size.height / 2;
  addChild(ui);
}

void TRELWaitingPanel::stageResizeAndKeepInCenter() { BasePopPanel::stageResizeAndKeepInCenter(); }

Ref<TRELWaitingPanel> TRELWaitingPanel::setPanel(const std::string& text, const std::string& text2, bool showbar) {
  if (ui->text_text) ui->text_text->text(text);
  if (ui->text_text2) ui->text_text2->text(text2);
  if (ui->bar_bar && showbar) ui->bar_bar->visible = true;
  return refTo(this);
}

void TRELWaitingPanel::init() {
  if (ui->mc_mc) ui->mc_mc->play();
}

void TRELWaitingPanel::reset() {
  if (ui->mc_mc) ui->mc_mc->stop();
}
