/*
 * Fills a monster card with its growth values, either at once or by counting up to them, and moves
 * a light along the rows of a pair of cards. Rows are matched with GROWTH_ATTRIBUTES by position
 * throughout. The light is driven by frame(), which runs on each frame from startSwitchShow()
 * until the last row is done or stopSwitchShow() is called.
 */
#include "screens/growth/growth_mon_ui.h"

#include "framework/drivers/scope.h"
#include "framework/effects/number_effects.h"
#include "framework/effects/tween_effects.h"
#include "game/model/growth_attributes.h"
#include "game/tables/monster_row.h"
#include "runtime/display/clip.h"
#include "runtime/text/text_field.h"
#include "screens/shared/monsters/mon_card_mid_ui.h"
#include "ui/controls/vu_light_button.h"
#include "ui/hints/tip_center.h"
#include "ui/texts/figures.h"

FIELDS_OF(MonCardSetUI, UIComponent, mc_empty, ui_card)
FIELDS_OF(GrowthMonUI, UIComponent, ui_card, mc_rank_hp, mc_rank_atk, mc_rank_def, mc_rank_dex, text_hp, text_atk,
          text_def, text_dex)
FIELDS_OF(GrowthPairUI, UIComponent, ui_growth1, ui_growth2, btn_close, btn_yes, mc_complete, mc_switchMov)

void MonCardSetUI::onData(const MonsterVo& mon) {
  mc_empty->visible = false;
  ui_card->visible = true;
  ui_card->onData(mon);
  ui_card->showJoin();
}

void MonCardSetUI::showEmpty() {
  ui_card->reset();
  mc_empty->visible = true;
}

void GrowthMonUI::onSkinComplete() {
  // A different order here would put values in the wrong rows. The rows must exist before
  // setEmpty() goes through them.
  rows = {{mc_rank_hp, text_hp}, {mc_rank_atk, text_atk}, {mc_rank_def, text_def}, {mc_rank_dex, text_dex}};
  VuLightButton::btnTouchLight().setDisplay(ui_card);
  setEmpty();
}

void GrowthMonUI::setEmpty() {
  ui_card->showEmpty();
  for (auto& row : rows) row.rank->visible = row.value->visible = false;
}

void GrowthMonUI::ondata(const Ref<MonsterVo>& shown, bool showChange) {
  // A count that is still running would write over the new text, so it is stopped first.
  for (auto& count : std::exchange(counting_, {})) count->stopEffect();
  // For null the card is emptied, but mon keeps the previous monster.
  if (!shown) return setEmpty();
  mon = shown;
  ui_card->onData(*mon);
  for (size_t i = 0; auto& attribute : GROWTH_ATTRIBUTES) {
    auto& row = rows[i++];
    row.rank->visible = row.value->visible = true;
    // The quality is used directly as the frame number.
    row.rank->gotoAndStop((*mon).*attribute.quality);
    double growth = (*mon).*attribute.growth;
    // The count ends on a value rounded to tenths: 12.34 becomes 123.4, then 123, and finally
    // 12.3.
    if (showChange)
      counting_.emplace_back(make<JumpToNumEffect>(500, std::round(growth * 10) / 10, 1))->startEffect(row.value);
    else
      row.value->text(tenths(growth));
    TipCenter::registTextTip(row.rank,
                             tenths(mon->table().*attribute.least) + "~" + tenths(mon->table().*attribute.most),
                             TipDirectionType::MOBI_UP);
  }
  make<FlashEffect>(900)->startEffect(refTo(this));
}

void GrowthPairUI::onSkinComplete() {
  running_ = make<Scope>();
  // The place in the skin is that of row 0. It is read before light() first moves the clip.
  firstRowY_ = mc_switchMov->y;
  stopSwitchShow();
}

// lastRow is included, so 0 and 3 light four rows.
void GrowthPairUI::startSwitchShow(size_t firstRow, size_t lastRow, const Callback<>& ended) {
  lastRow_ = lastRow;
  ended_ = ended;
  light(firstRow);
  running_->eachFrame(on<&GrowthPairUI::frame>(this));
}

// Stopping early doesn't call the ended callback.
void GrowthPairUI::stopSwitchShow() {
  running_->end();
  mc_switchMov->stop();
  mc_switchMov->visible = false;
}

void GrowthPairUI::light(size_t row) {
  constexpr double ROW_HEIGHT = 35;
  row_ = row;
  // Row 2 lies 70 below the first row.
  mc_switchMov->y = firstRowY_ + double(row) * ROW_HEIGHT;
  mc_switchMov->visible = true;
  mc_switchMov->gotoAndPlay(1);
}

void GrowthPairUI::frame() {
  // Waits until the clip has reached its last frame before the light moves on.
  if (mc_switchMov->currentFrame() < mc_switchMov->totalFrames()) return;
  if (row_ < lastRow_) return light(row_ + 1);
  stopSwitchShow();
  // The show is stopped and the callback taken out before the call, so the callback can start
  // another show.
  std::exchange(ended_, {})();
}
