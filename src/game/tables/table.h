#pragma once
// The static tables: everything the game knows from its makers. Loaded once, before the login; read-only afterwards,
// but for game_config, which the server may replace. Texts are translated and indexes built while loading. A row that
// is missing reads as an empty one and leaves a line in the log. Whoever reads rows of a table includes their header,
// too.
#include "game/tables/rows.h"
#include "game/tables/table_source.h"

class EquipBuildVo;
class PositionNPC;
struct AchiRow;
struct AvatarRow;
struct BossRow;
struct CityRow;
struct DazaoRow;
struct EntangleSkillRow;
struct EventRow;
struct ExchangeRow;
struct ExploreRow;
struct ExploreTextRow;
struct GachaRow;
struct ItemRow;
struct MiniGameRow;
struct MonsterRow;
struct NpcRow;
struct PayRow;
struct PayTierRow;
struct PlacePriceRow;
struct PveBotRow;
struct RoomRow;
struct ShopRow;
struct SkillRow;
struct SkinRow;
struct StageRow;
struct StageSpRow;
struct TaskRow;

class Table {
 public:
  // False when a table is missing that the game needs; the log names it.
  static bool startUp();  // from the loaded resources
  static bool startUp(const TableSource& source);
  static std::function<void(const std::string& progress)> onProgress;  // the title screen's status line

  static Value setting, game_setting;
  static Rows<CityRow> city_info;
  static Rows<int> farm_level;  // total experience by level of the keeper
  static Rows<MonsterRow> monster_info;
  static std::vector<const MonsterRow*> monster_infoArr;  // by `sort` as text
  static Rows<SkillRow> monster_skill;
  static Value monster_setting, monster_group, monster_element;
  static Rows<int> monster_level;  // total experience by level of a monster
  static Value stack_info;
  static Rows<PlacePriceRow> stack_price;  // by slots bought, from 0
  static Value alchemyStack_price;         // by stations held
  static Value team_info;
  static Rows<StageRow> stage_info;
  static Rows<ItemRow> item_info;
  static std::vector<EquipBuildVo> equipbuild_list;  // the forge's recipes
  static Rows<RoomRow> room_info;
  static Rows<PlacePriceRow> room_price;  // by rooms bought, from 0
  static Rows<TaskRow> task_info;
  static Rows<AchiRow> achi_info;
  static Value diary_info;  // cgs and storys in order
  static Value looptask_info, activity_info;
  static Rows<GachaRow> gacha_machine;
  static Rows<NpcRow> npc_info;
  static std::vector<Ref<PositionNPC>> npc_position;
  static Value event_info;
  static Rows<EventRow> event_table;
  static Value entangle_info;
  static Rows<EntangleSkillRow> entangle_skill;
  static Rows<ExploreRow> explore_info;
  static Rows<ExploreTextRow> explore_text;
  static Value potential_info;
  static Rows<PayRow> pay_info;
  static std::vector<const PayRow*> pay_infoArr;  // by id as text
  static Rows<PayTierRow> payGift_info;
  static std::vector<const PayTierRow*> payGift_infoArr;  // by id as text
  static Value mine_info;
  static Rows<ExchangeRow> exchange_info;
  static std::vector<const ExchangeRow*> exchange_infoArr;  // by id as number
  static Rows<DazaoRow> dazao_info;                         // by item type
  static Value build_info, tjchannel, server_info, channel_tag;
  static Rows<AvatarRow> avatar_info;
  static std::vector<AvatarRow> avatar_infoArr;
  static Value pve_info;
  static Rows<ShopRow> shop_info;
  static Rows<PveBotRow> pve_bot;
  static Rows<StageSpRow> stage_sp;
  static Rows<BossRow> boss_info;
  static Value area_info;
  static Rows<SkinRow> skin_info;
  static Rows<MiniGameRow> mini_game;
  static Rows<PayTierRow> chargeReward_info;
  static Value loopStage_info, game_config;
};
