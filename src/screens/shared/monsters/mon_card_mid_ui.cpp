/*
 * Shows a monster on its stand. MonCardMidUI::onData() passes the record to the inner view, which
 * builds the picture and loads the stars, element and front, and then adds the level with the
 * levelText() of the big card.
 */
#include "screens/shared/monsters/mon_card_mid_ui.h"

#include "framework/effects/tween_effects.h"
#include "game/model/img_center.h"
#include "game/model/monster_vo.h"
#include "runtime/text/text_field.h"
#include "screens/shared/monsters/mon_card_big_view_ui.h"
#include "ui/controls/vu_img_container.h"

FIELDS_OF(MonCardMidViewUI, UIComponent, container_element, container_front, container_star, container_mon, mc_mask)
FIELDS_OF(MonCardMidUI, UIComponent, text_level, ui_cardView)

void MonCardMidViewUI::onSkinComplete() { container_mon->mask(mc_mask); }

void MonCardMidViewUI::onData(const MonsterVo& mon) {
  // Each call creates a new picture, and addChild() doesn't replace the old one, so the old one
  // must go first.
  if (img) img->dispose();
  img = ImgCenter::getMonFullCardImg(mon.skinShowType(), mon.getEquipTypes());
  img->moveTo(mon.getCardFix()["x"].num(), mon.getCardFix()["y"].num());
  container_mon->addChild(img);
  container_star->loadNetBitImg(ImgCenter::getStarImg(mon.star()));
  container_element->loadNetBitImg(ImgCenter::getMonElement(mon.element()));
  container_front->loadNetBitImg(ImgCenter::getMonMidCardFront(mon.quality));
}

void MonCardMidUI::onData(const MonsterVo& mon) {
  ui_cardView->onData(mon);
  text_level->htmlText(levelText(mon));
  // Makes the card visible again after reset().
  visible = true;
}

void MonCardMidUI::showJoin() { make<LightingEffect>()->startEffect(refTo(this)); }

void MonCardMidUI::showOut(bool out) {
  // The transparency belongs to the picture, which onData() replaces, so call this after onData().
  // Before the first monster there is nothing to fade.
  if (ui_cardView->img) ui_cardView->img->alpha = out ? 0.5 : 1;
}
