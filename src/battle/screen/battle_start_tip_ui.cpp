/*
 * Turns a battle's win and lose codes into lines of text, and moves in a sign if the field
 * scrolls. A text's place in its list is its code, counted from 1, so reordering a list or
 * inserting a text changes what the codes mean.
 */
#include "battle/screen/battle_start_tip_ui.h"

#include "game/model/battle/battle_vo.h"
#include "runtime/core/lists.h"
#include "runtime/time/tween.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

FIELDS_OF(BattleStartTipUI, UIComponent, text_winType, text_loseType, text_countDown, mc_longMap)

namespace {
std::string unusual(const std::string& text) { return Paster::font(text, "#ffff00"); }

// Joins the texts that belong to the codes. Code 1 is the first text; unknown codes are skipped.
std::string linesOf(const std::vector<int>& codes, const std::vector<std::string>& texts) {
  // Filtering first keeps the index below in range. With four texts, the codes 1, 5, 3 become 1, 3
  // and read texts[0] and texts[2].
  auto known = only(codes, [&](int code) { return code >= 1 && code <= int(texts.size()); });
  return Paster::join(listOf(known, [&](int code) { return texts[code - 1]; }), "<br/>");
}
}  // namespace

void BattleStartTipUI::showType(const BattleVo& vo) {
  text_winType->htmlText(linesOf(vo.winType, {lang("◆消灭所有敌人"), unusual(lang("◆坚守到战斗结束")),
                                              unusual(lang("◆消灭任意指定目标")), unusual(lang("◆消灭所有指定目标"))}));
  text_loseType->htmlText(
      linesOf(vo.loseType, {lang("◆我方全灭"), lang("◆战斗时间结束"), unusual(lang("◆任意保护目标被消灭")),
                            unusual(lang("◆所有保护目标被消灭"))}));
  mc_longMap->visible = vo.rollmapMode();
  // With `from`, the given values are the start: the sign begins transparent and 50 px lower, and
  // ends where it is now.
  if (mc_longMap->visible) tween(mc_longMap, 0.5, {To::alpha(0), To::y(mc_longMap->y + 50)}, {.from = true});
}
