#pragma once
// A cross-section of a mine or dungeon, described by its entry of mine_info. It shows the open layers from top to
// bottom, with scenery, stage spots and treasures. The map shows the keeper's progress at the time of its creation.
// After a change, create a new one.
// A tap on a spot or a treasure sends UIEvent::SELECT to the parents, with that MineObject as its target.
#include "framework/display/vu_sprite.h"
#include "runtime/core/value.h"

class MineObject : public VuSprite {
 public:
  explicit MineObject(Value row) : data(std::move(row)) {}
  const Value data;

  bool isSpot() const { return data["type"].text() == "stage"; }
  bool isTreasure() const { return data["type"].text() == "reward"; }
  std::string stageId() const { return data["stageId"].text(); }
  void getRewardHandler();  // claims the reward of a treasure

 private:
  void created() override;
  Ref<Node> monster() const;
  Ref<Node> picture() const;
  const Value& treasure() const;
  bool isUnclaimed() const;
  void claim();
  void taken() { visible = false; }
  void putBack();
};

class MineLayer : public VuSprite {
 public:
  explicit MineLayer(Value row) : table_(std::move(row)) {}
  std::vector<Ref<MineObject>> stageObjects;  // the visible spots, in the reverse order of the table

  bool unlock() const;
  double layerHeight() const { return backdrop()["height"].num(); }
  const Value& backdrop() const;  // the layer's row of layerBg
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
  std::vector<Ref<MineLayer>> layers;  // also contains the closed layers, which are empty and not displayed
  double depth = 0;                    // height of all open layers together

 private:
  void created() override;
  void addBedrock(const MineLayer& lowest);
};
