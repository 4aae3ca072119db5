/*
 * Fills a card with a monster's avatar, a fixed back, a front chosen by its quality and, if
 * wanted, its level.
 */
#include "monsters/mon_card_small_ui.h"

#include "game/model/img_center.h"
#include "game/model/monster_vo.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/controls/vu_img_container.h"
#include "ui/texts/paster.h"

FIELDS_OF(MonCardSmallUI, UIComponent, container_back, container_front, container_mon, text_level)

std::string levelLabel(int level) { return Paster::font("LV:", "", 20) + Paster::font(std::to_string(level), "", 28); }

void MonCardSmallUI::onData(const Ref<MonsterVo>& shown, bool doseShowLevel) {
  mon = shown;
  container_mon->loadNetBitImg(mon->getImg("avatar"));
  container_back->loadNetBitImg("data/img/common/battle_monster_botm.png", true, true, 0);
  container_front->loadNetBitImg(ImgCenter::getBattleMonBoard(mon->quality), true, true, 0);
  // Level 0, or doseShowLevel set to false, leaves text_level as it is; showLevel() can still set
  // it later.
  if (doseShowLevel && mon->level != 0) showLevel(mon->level);
}

void MonCardSmallUI::showLevel(int level) { text_level->htmlText(levelLabel(level)); }
