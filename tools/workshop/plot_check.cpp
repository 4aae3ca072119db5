#include "workshop/plot_check.h"

#include <algorithm>

#include "game/model/guide_ids.h"
#include "game/tables/adventure_rows.h"
#include "game/tables/quest_rows.h"
#include "game/tables/table.h"
#include "game/tables/trade_rows.h"
#include "game/tables/value_path.h"

void checkPlot(const ReportInTable& report) {
  // Step 3 of the quest FIRST_DRAW must give a ticket for the egg machine. The machine opens after this step, and the
  // player can't close it without a draw.
  auto ticket = std::to_string(Table::gacha_machine.get("task1").item);
  bool given = false;
  eachAt(Table::task_info.get(GQuest::FIRST_DRAW).steps.get(3).reward, "rewards.*.items.*.name",
         [&](Value& item, const std::string&) { given |= item.text().starts_with(ticket + ","); });
  if (!given)
    report("task_info", std::string("datas.") + GQuest::FIRST_DRAW + ".steps.3.reward",
           "must hold the ticket " + ticket);
  if (std::ranges::none_of(Table::explore_info,
                           [](auto& area) { return !area.second.mine.empty() && area.second.passStage == "m103"; }))
    report("explore_info", "areas", "one of the mine must open with m103, which teaches its expeditions");
}
