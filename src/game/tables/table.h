#pragma once
// The static tables: all game data that ships with the game. They are loaded once, before the login, and read-only
// afterwards, except game_config, which the server may replace. Loading also translates texts and builds indexes.
// Reading a missing row returns an empty one and logs it. To read the rows of a table, also include the header that
// defines them (`*_row*.h`).
#include "game/tables/named_rows.h"
#include "game/tables/setting_rows.h"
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
  // Returns false if a required table is missing. The log names the table.
  static bool startUp();  // reads the tables from the loaded resources
  static bool startUp(const TableSource& source);
  // Called while the tables load, with a text for the status line of the title screen.
  static inline std::function<void(const std::string& progress)> onProgress;

  static inline SettingRow setting;
  static inline GameSettingRow game_setting;
  static Rows<CityRow> city_info;
  static inline Rows<int> farm_level{"farm_level"};  // total experience for each level of the keeper
  static Rows<MonsterRow> monster_info;
  static inline std::vector<const MonsterRow*> monster_infoArr;  // sorted by `sort` as text
  static Rows<SkillRow> monster_skill;
  static inline MonsterSettingRow monster_setting;
  static inline Rows<int> monster_level{"monster_level"};  // total experience for each level of a monster
  static inline StackInfoRow stack_info;
  static Rows<PlacePriceRow> stack_price;  // the key is the number of slots already bought
  static inline Value alchemyStack_price;  // the key is the number of forging stations that the keeper owns
  static inline TeamInfoRow team_info;
  static Rows<StageRow> stage_info;
  static Rows<ItemRow> item_info;
  static std::vector<EquipBuildVo> equipbuild_list;  // recipes of the forge
  static Rows<RoomRow> room_info;
  static Rows<PlacePriceRow> room_price;  // the key is the number of rooms already bought
  static Rows<TaskRow> task_info;
  static Rows<AchiRow> achi_info;
  static inline DiaryInfoRow diary_info;  // its lists `cgs` and `storys` are sorted
  static inline Value looptask_info;
  static inline ActivityInfoRow activity_info;
  static Rows<GachaRow> gacha_machine;
  static Rows<NpcRow> npc_info;
  static inline std::vector<Ref<PositionNPC>> npc_position;
  static inline Value event_info;
  static Rows<EventRow> event_table;
  static inline EntangleInfoRow entangle_info;
  static Rows<EntangleSkillRow> entangle_skill;
  static Rows<ExploreRow> explore_info;
  static Rows<ExploreTextRow> explore_text;
  static inline PotentialInfoRow potential_info;
  static Rows<PayRow> pay_info;
  static inline std::vector<const PayRow*> pay_infoArr;  // sorted by id as text
  static Rows<PayTierRow> payGift_info;
  static inline std::vector<const PayTierRow*> payGift_infoArr;  // sorted by id as text
  static inline MineInfoRow mine_info;
  static Rows<ExchangeRow> exchange_info;
  static inline std::vector<const ExchangeRow*> exchange_infoArr;  // sorted by id as number
  static Rows<DazaoRow> dazao_info;                                // the key is the item type
  static inline Value build_info, tjchannel, server_info, channel_tag;
  static Rows<AvatarRow> avatar_info;
  static inline std::vector<const AvatarRow*> avatar_infoArr;  // in display order
  static inline PveInfoRow pve_info;
  static Rows<ShopRow> shop_info;
  static Rows<PveBotRow> pve_bot;
  static Rows<StageSpRow> stage_sp;
  static Rows<BossRow> boss_info;
  static inline Value area_info;
  static Rows<SkinRow> skin_info;
  static Rows<MiniGameRow> mini_game;
  static Rows<PayTierRow> chargeReward_info;
  static inline Value loopStage_info, game_config;
};
