#pragma once
// A city: a view over its row.
#include "game/tables/home_rows.h"

class CityVo : public Object {
 public:
  explicit CityVo(int cid) : cid(cid) {}
  int cid;

  const CityRow& table() const;
  std::string name() const { return table().name; }
  std::string des() const { return table().des; }
  bool openHardModeOpen() const;
  bool openExtraModeOpen() const;
  bool hasMine() const;
  std::string imgSrc() const { return "data/img/bg/bg_city_" + std::to_string(cid) + ".jpg"; }
  std::string imgTitle() const { return "data/img/city/title_city" + std::to_string(cid) + ".png"; }
  std::string marketBuyStory() const;
  bool unlock() const { return checkUnlock(cid); }
  static bool checkUnlock(int city);
};
