#pragma once
// A cut through a mine or dungeon, as its entry of mine_info has it: the open layers from top to bottom, and on them
// scenery, stage spots and treasures. It shows the keeper's state at its making; after a change, make another.
// A tap on a spot or a treasure bubbles up as UIEvent::SELECT, with that MineObject as its target.
#include "framework/display/vu_sprite.h"
#include "runtime/core/value.h"

class MineObject : public VuSprite {
 public:
  explicit MineObject(Value row) : data(std::move(row)) {}
  const Value data;

  bool isSpot() const { return data["type"].text() == "stage"; }
  bool isTreasure() const { return data["type"].text() == "reward"; }
  std::string stageId() const { return data["stageId"].text(); }
  void getRewardHandler();  // of a treasure

 private:
  void created() override;
  Ref<Node> monster() const;
  Ref<Node> picture() const;
  const Value& treasure() const;
  bool waits() const;
  void claim();
  void taken() { visible = false; }
  void putBack();
};

class MineLayer : public VuSprite {
 public:
  explicit MineLayer(Value row) : table_(std::move(row)) {}
  std::vector<Ref<MineObject>> stageObjects;  // the spots that show, the table's last one first

  bool unlock() const;
  double layerHeight() const { return backdrop()["height"].num(); }
  const Value& backdrop() const;  // its row of layerBg
  void buildView();

 private:
  Value table_;
};

class MineMap : public VuSprite {
 public:
  static constexpr double WIDTH = 720;
  static const Value& table(const std::string& mineType);

  explicit MineMap(std::string mineType) : mineType(std::move(mineType)) {}
  const std::string mineType;
  std::vector<Ref<MineLayer>> layers;  // also the closed ones, which are empty and not added
  double depth = 0;                    // of the open ones together

 private:
  void created() override;
  void addBedrock(const MineLayer& lowest);
};
