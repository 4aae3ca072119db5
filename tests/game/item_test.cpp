/*
 * Checks items, eggs, equipment, recipes, costs and the library against the game's tables and the
 * records of a test keeper. Texts and pictures are derived from the type number, while numbers and
 * effects come from the item's own record. Recipes are tested in both directions: whether given
 * pieces are enough, and whether the descriptions of materials promise only equipment that can be
 * made of them.
 */
#include <algorithm>
#include <set>

#include "game/centers/farm/lib_center.h"
#include "game/centers/goods/alchemy_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/model/alchemy_stack_vo.h"
#include "game/model/bag_vo.h"
#include "game/model/cost_vo.h"
#include "game/model/egg_vo.h"
#include "game/model/equip_build_vo.h"
#include "game/model/equip_vo.h"
#include "game/model/img_center.h"
#include "game/model/monster_vo.h"
#include "game/tables/item_row.h"
#include "support/keeper_test.h"

namespace {
constexpr int MUD = 71001, BRICK = 71002, HAMMER = 74101;
}

using Item = KeeperTest;

TEST_F(Item, TakesItsTypeTextsAndPicturesFromTheTable) {
  ItemVo egg(1001010, 1), brick(BRICK, 3), unknown(1);
  EXPECT_EQ(egg.itemType(), ItemType::TYPE_EGG);
  // The limit asked of an item object differs from the one that the static function finds for the
  // same type.
  EXPECT_EQ(brick.maxNum(), 2147483647);
  EXPECT_EQ(ItemVo::getMaxNum(BRICK), 99);
  EXPECT_EQ(brick.desWithFrom(), "方的<br/><center><b><font color='#ca5000'>获取：河边</font></b></center>");
  EXPECT_EQ(ItemVo(MUD).from(), "获取：");
  // A type without a row in the table is called unknown, whereas a row without a source, as for
  // mud, leaves the text after the colon empty.
  EXPECT_EQ(unknown.from(), "获取：未知");
  EXPECT_EQ(ItemVo::getTip(MUD), "<b>泥巴</b><br/><center>");
  EXPECT_EQ(EggVo(7001010).name(), "未知的蛋");
  EXPECT_EQ(EggVo(7001010).desName(), "砖团的蛋");
  EXPECT_EQ(EggVo(7001010).quality(), 2);
  EXPECT_EQ(ImgCenter::getItemBgImg(EggVo(7001010)), "data/img/common/common_items_2_L.png");
  EXPECT_EQ(ImgCenter::getItemImg(5, true, true), "data/img/item/s/item_5_s.png");
  EXPECT_EQ(ImgCenter::getMonCardFront(3, -1), "data/img/common/monsterframe_rank0_3.png");
}

TEST_F(Item, EquipmentListsItsEffects) {
  EquipVo hammer(HAMMER);
  EXPECT_TRUE(hammer.effectDes().empty());
  hammer.buildAuto(.5);
  EXPECT_DOUBLE_EQ(hammer.atk, 15);
  EXPECT_DOUBLE_EQ(hammer.apCostSave, 1) << "this value isn't scaled";
  // Building again replaces the earlier values: the attack is back at 10 instead of being added to
  // the 15 above.
  hammer.buildAuto();
  EXPECT_EQ(hammer.effectDes(), (std::vector<std::string>{"攻击+10", "暴击+13%", "移动消耗-1", "反伤12.5%",
                                                          "<font color='#ff66ff'>攻击冰冻5%(3s)</font>"}));
  EXPECT_EQ(hammer.getTip(),
            "泥锤<br/><b><font color='#be3cd5' size='18' >攻击,暴击,移动消耗,反伤,攻击冰冻</font></b>");
}

TEST_F(Item, ReadsTheServersItemRecords) {
  // The cast succeeds only if reading the record has chosen the subclass that fits the item's
  // type.
  auto worn = std::dynamic_pointer_cast<EquipVo>(Master->bag->items[0]);
  ASSERT_TRUE(worn && worn->isUsed);
  EXPECT_DOUBLE_EQ(worn->atk, 11.5);
  EXPECT_EQ(worn->atkPoiType, 2);
  EXPECT_DOUBLE_EQ(worn->atkStunTime, 2);
  EXPECT_TRUE(std::dynamic_pointer_cast<EggVo>(Master->bag->items[2]));

  auto bag = BagCenter::getIns();
  EXPECT_EQ(bag->getNum(30001), 7);
  EXPECT_EQ(bag->getNum(40101), 2);
  // With true, the piece worn by a monster isn't counted.
  EXPECT_EQ(bag->getNum(40101, true), 1);
  EXPECT_EQ(Master->bag->getEquipArr().size(), 1u);
  EXPECT_EQ(Master->bag->getEquipArr(4).size(), 0u);
  EXPECT_EQ(Master->bag->getEggArr().size(), 1u);
  // Pieces in use are reserved, so an entry whose pieces are all in use is no longer offered as
  // material.
  Master->bag->items[3]->usingNum = 3;
  EXPECT_EQ(Master->bag->alchemyMaterialItems().size(), 1u) << "all pieces of the other material are in the forge";
  EXPECT_EQ(bag->equipTypeByTypes("atkStun", "atkStunType", {40101, HAMMER}), 2);
}

TEST_F(Item, RecipesRequireEnoughPiecesOfEachMaterial) {
  EXPECT_EQ(MaterialType::getMaterialsTip({MUD, MUD, BRICK}), (std::vector<std::string>{"石质×11", "木质×4"}));
  auto recipe = std::ranges::find(Table::equipbuild_list, HAMMER, &EquipBuildVo::type);
  ASSERT_NE(recipe, Table::equipbuild_list.end());
  EXPECT_EQ(recipe->material[0].value, 6) << "the recipe includes its own materials, and those of its core once";
  auto takes = [&](std::vector<int> types) {
    std::vector<Ref<ItemVo>> pieces;
    // Each type in the list becomes a separate record. The number 9 shows that the size of a
    // record doesn't matter.
    for (int type : types) pieces.push_back(make<ItemVo>(type, 9));
    BuildMaterialVo given;
    given.buildByItemVoArr(pieces);
    return recipe->check(given);
  };
  EXPECT_FALSE(takes({BRICK, 30004})) << "each record counts as one piece, whatever its number";
  EXPECT_FALSE(takes({BRICK, BRICK})) << "cloth is missing";
  EXPECT_TRUE(takes({BRICK, BRICK, 30004}));
  EquipBuildVo ofNoWood;
  ofNoWood.material = {{"wood", 0}};
  EXPECT_FALSE(ofNoWood.check({})) << "the material must be present, even if the recipe needs 0 pieces";

  auto forge = AlchemyCenter::getIns();
  auto& steps = Table::game_setting.alchemyFormulaLevel;
  EXPECT_EQ(forge->getFormulaLevel({}), steps[0]["lv"].whole());
  // 500 pieces exceed all steps of the table, so no step applies.
  EXPECT_EQ(forge->getFormulaLevel(std::vector(500, BRICK)), 1) << "the level is 1 beyond the last step of the table";
  auto& station = *Master->alchemyStacks[0];
  EXPECT_EQ(station.leftTime(), 500);
  // The clock passes the end of the remaining 500 seconds, and the progress stops at 1 instead of
  // growing further.
  clock(1700000600);
  EXPECT_TRUE(station.finish());
  EXPECT_DOUBLE_EQ(station.process(), 1);
}

TEST_F(Item, MaterialDescriptionsNameTheRightEquipment) {
  std::vector<Ref<ItemVo>> materials;
  for (auto& [id, row] : Table::item_info)
    if (row.itemType == ItemType::TYPE_MATERIAL) materials.push_back(make<ItemVo>(row.type, 1));
  // The materials of which each piece can be made. If four materials fit several pieces, they make the finest ones.
  std::map<int, std::set<int>> uses;
  for (auto& a : materials)
    for (auto& b : materials)
      for (auto& c : materials)
        for (auto& d : materials) {
          // Only ascending combinations are tested, because the order of the pieces doesn't
          // matter. Four different materials would otherwise be tried in 24 orders. Equal types
          // are allowed, so a material can be used several times.
          if (a->type > b->type || b->type > c->type || c->type > d->type) continue;
          BuildMaterialVo given;
          given.buildByItemVoArr({a, b, c, d});
          // The key is the quality. As a map is sorted, its last entry holds the finest pieces
          // that these four materials can make.
          std::map<int, std::vector<int>> found;
          for (auto& recipe : Table::equipbuild_list)
            if (recipe.check(given)) found[ItemVo::getQuality(recipe.type)].push_back(recipe.type);
          if (found.empty()) continue;
          for (int piece : found.rbegin()->second) uses[piece].insert({a->type, b->type, c->type, d->type});
        }
  for (auto& recipe : Table::equipbuild_list) {
    if (recipe.type == HAMMER) continue;
    // The brackets are part of the search text, so a name that is contained in a longer one isn't
    // found by mistake.
    auto name = "【" + Table::item_info[recipe.type].name + "】";
    int told = 0;
    for (auto& material : materials)
      if (material->des().find(name) != std::string::npos) {
        ++told;
        // A material may name a piece only if some combination with this material yields it as one
        // of the finest results.
        EXPECT_TRUE(uses[recipe.type].contains(material->type)) << material->name() << " promises " << name;
      }
    // Pieces of quality 3 or higher must be named by at least one material, while lower ones may
    // go unmentioned.
    EXPECT_TRUE(told > 0 || ItemVo::getQuality(recipe.type) < 3) << name;
  }
}

TEST_F(Item, LibrarySortsAndNumbersItsEntries) {
  auto libs = LibCenter::getIns()->getEquipLibs();
  ASSERT_EQ(libs.front()->noName(), "C1");
  EXPECT_EQ(libs.back()->noName()[0], 'Z');
  auto monsters = LibCenter::getIns()->getLibs();
  EXPECT_EQ(monsters.front()->monType, 7001010) << "monsters are sorted by number, not as text";
  LibCenter::getIns()->unlockLib(7001010);
  EXPECT_TRUE(monsters.front()->recNew());
  // The mark is kept outside the entry, so the newly created object below sees the change as well.
  monsters.front()->recNew(false);
  EXPECT_FALSE(LibTypeVo(7001010).recNew());
}

TEST_F(Item, CostsListGoldAndRequiredItems) {
  CostVo cost;
  // Type numbers are accepted both as numbers and as text.
  cost.setByVo(
      Value::parse(R"({"money": 500, "items": [{"typeId": 71001, "num": 2}, {"typeId": "71002", "num": 1}]})"));
  EXPECT_EQ(cost.getShowArray().size(), 2u);
  // The last argument leaves out the mud, so of gold, mud and brick only two lines remain, with
  // the gold first.
  auto lines = cost.getShowArray(true, true, true, "71001");
  ASSERT_EQ(lines.size(), 2u);
  EXPECT_EQ(lines[0]->name(), "金币");
  EXPECT_EQ(lines[1]->tip(), "砖<br/>获取途径:河边");
}
