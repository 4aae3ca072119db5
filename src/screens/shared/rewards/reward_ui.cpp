/*
 * Splits a reward between the strip's currency fields and its list, where currencies without a
 * field come before the other rewards.
 */
#include "screens/shared/rewards/reward_ui.h"

#include "game/model/reward_vo.h"
#include "runtime/text/text_field.h"
#include "screens/shared/things/thing_cells.h"
#include "ui/controls/vu_slider_list.h"

FIELDS_OF(RewardUI, UIComponent, rare(text_money), rare(text_ke), rare(text_ti), rare(text_exp), list_reward)

void RewardUI::onSkinComplete() { list_reward->setList<ItemSliderListItemMiddle>(8, true, 72); }

void RewardUI::ondata(RewardVo& reward) {
  Value::List rows;
  auto currency = [&](const Ref<TextField>& text, const char* type, int amount) {
    // A field is always written, even with "×0", so no old amount remains. A list row appears only
    // for an amount above 0.
    if (text)
      text->text("×" + std::to_string(amount));
    else if (amount > 0)
      rows.push_back(make<RewardShowVo>(type, amount));
  };
  currency(text_money, RewardType::MONEY, reward.money);
  currency(text_ke, RewardType::KE, reward.ke);
  currency(text_ti, RewardType::TI, reward.ti);
  currency(text_exp, RewardType::EXP, reward.exp);
  // This must come before resultRewards is read. The flag keeps a choice already made from being
  // made again.
  if (!reward.builded) reward.buildRewards();
  rows.insert(rows.end(), reward.resultRewards.begin(), reward.resultRewards.end());
  list_reward->setDatas(rows);
}
