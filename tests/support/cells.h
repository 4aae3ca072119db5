#pragma once
// Finds an item in a scrolling list by its type, so that tests don't depend on the order of a ready keeper's bag.
#include "autoplay/tour.h"
#include "game/model/item_vo.h"
#include "ui/controls/vu_slider_list.h"

inline std::vector<int> typesIn(const std::string& list) {
  std::vector<int> types;
  for (auto& row : std::dynamic_pointer_cast<VuSliderList>(Tour::need(list))->itemDatas.list())
    types.push_back(row.as<ItemVo>()->type);
  return types;
}

inline void tapItem(const std::string& listPath, int type) {  // scrolls to the item first
  auto list = std::dynamic_pointer_cast<VuSliderList>(Tour::need(listPath));
  auto types = typesIn(listPath);
  int index = int(std::ranges::find(types, type) - types.begin());
  if (index == int(types.size())) throw std::runtime_error(listPath + " lacks " + std::to_string(type));
  if (list->canRoll) list->process_value(std::min(index / list->rowSize * list->itemSpace, list->process_max()));
  Tour::wait(50);
  for (auto cell : list->items)
    if (cell->itemCount == index + 1) return Tour::tapAt(cell->toStage({cell->width() / 2, cell->height() / 2}));
}
