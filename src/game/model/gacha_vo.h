#pragma once
// An egg machine: a view over its row with the defaults for what the row leaves out.
#include "game/tables/trade_rows.h"
#include "runtime/core/value.h"

class GachaVo : public Object {
 public:
  explicit GachaVo(std::string id = {}) : id(std::move(id)) {}
  std::string id;

  const GachaRow& table() const;
  std::string name() const { return table().name; }
  std::string des() const { return table().des; }
  int type() const { return table().type; }  // 1: eggs are shown in the plain reward panel
  int money() const { return table().money; }
  int ke() const { return table().ke; }
  int getMoney() const { return table().getMoney; }  // gold that each draw gives too
  int item() const { return table().item; }          // type of its ticket; -1: none
  int max() const { return table().max; }
  std::string replace() const { return table().replace; }  // the machine to open instead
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
