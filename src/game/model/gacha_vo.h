#pragma once
// An egg machine, as described by its row in the tables.
#include "game/tables/trade_rows.h"
#include "runtime/core/value.h"

class GachaVo : public Object {
 public:
  explicit GachaVo(std::string id = {}) : id(std::move(id)) {}
  std::string id;

  const GachaRow& table() const;
  std::string name() const { return table().name; }
  std::string des() const { return table().des; }
  int type() const { return table().type; }  // 1: drawn eggs are shown in the ordinary reward panel
  int money() const { return table().money; }
  int ke() const { return table().ke; }
  int getMoney() const { return table().getMoney; }  // gold that each draw gives in addition
  int item() const { return table().item; }          // item type of the tickets; -1: none
  int max() const { return table().max; }
  std::string replace() const { return table().replace; }  // id of the machine to open instead
  const Value& eggs() const { return table().eggs; }
  const Value& chance() const;
  std::string img() const { return table().img; }
  std::string img_bg() const { return table().img_bg; }
  int freegift() const { return table().freegift; }
  bool hideImg() const { return table().hideImg; }
  bool hideText() const { return table().hideText; }
  std::string getImgSrc() const { return "data/img/gacha/" + img() + ".png"; }
  std::string getImgBgSrc() const { return "data/img/gacha/" + img_bg() + ".png"; }
  bool hasImgBg() const { return !img_bg().empty(); }
};
