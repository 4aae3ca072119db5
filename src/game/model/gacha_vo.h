#pragma once
// An egg machine: a view over its row with the defaults for what the row leaves out.
#include "runtime/core/value.h"

struct GachaRow;

class GachaVo : public Object {
 public:
  explicit GachaVo(std::string id = {}) : id(std::move(id)) {}
  std::string id;

  const GachaRow& table() const;
  std::string name() const;
  std::string des() const;
  int type() const;  // 1: eggs are shown in the plain reward panel
  int money() const;
  int ke() const;
  int getMoney() const;  // gold that each draw gives too
  int item() const;      // type of its ticket; -1: none
  int max() const;
  std::string replace() const;  // the machine to open instead
  const Value& eggs() const;
  const Value& chance() const;
  std::string img() const;
  std::string img_bg() const;
  int freegift() const;
  bool hideImg() const;
  bool hideText() const;
  std::string getImgSrc() const;
  std::string getImgBgSrc() const;
  bool hasImgBg() const { return !img_bg().empty(); }
};
