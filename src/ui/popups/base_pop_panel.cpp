/*
 * Keeps a panel registered with StageDriver from created() until dispose(), which must remove the
 * same callback so that no resize reaches a disposed panel.
 */
#include "ui/popups/base_pop_panel.h"

#include "framework/display/stage_driver.h"
#include "framework/display/stage_locator.h"

void BasePopPanel::created() {
  BasePanel::created();
  StageDriver::getInstance()->regist(on<&BasePopPanel::stageResizeAndKeepInCenter>(this));
}

void BasePopPanel::stageResizeAndKeepInCenter() { StageLocator::setSide(refTo<Node>(this)); }

void BasePopPanel::dispose() {
  StageDriver::getInstance()->remove(on<&BasePopPanel::stageResizeAndKeepInCenter>(this));
  BasePanel::dispose();
}
