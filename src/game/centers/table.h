#pragma once
// The static tables: everything the game knows from its makers. Loaded once, before the login; read-only afterwards,
// but for game_config, which the server may replace. Texts are translated and indexes built while loading. A row that
// is missing reads as an empty one and leaves a line in the log.
#include "game/centers/item_row.h"
#include "game/centers/monster_row.h"
#include "game/centers/rows.h"
#include "game/centers/table_source.h"
#include "game/model/equip_build_vo.h"

class PositionNPC;

class Table {
 public:
  // False when a table is missing that the game needs; the log names it.
  static bool startUp();  // from the loaded resources
  static bool startUp(const TableSource& source);
  static inline std::function<void(const std::string& progress)> onProgress;  // the title screen's status line

  static inline Value setting, game_setting;
  static inline Rows<Value> city_info{"cityInfo"};
  static inline Rows<Value> farm_level{"farm_level"};  // total experience by level of the keeper
  static inline Rows<MonsterRow> monster_info{"monster_info"};
  static inline std::vector<const MonsterRow*> monster_infoArr;  // by `sort` as text
  static inline Rows<Value> monster_skill{"monster_skill"};
  static inline Value monster_setting, monster_group, monster_element;
  static inline Rows<Value> monster_level{"monster_level"};  // total experience by level of a monster
  static inline Value stack_info;
  static inline Rows<Value> stack_price{"stack_price"};  // by slots bought, from 0
  static inline Value alchemyStack_price;                // by stations held
  static inline Value team_info;
  static inline Rows<Value> stage_info{"stage_info"};
  static inline Rows<ItemRow> item_info{"item_info"};
  static inline std::vector<EquipBuildVo> equipbuild_list;  // the forge's recipes
  static inline Rows<Value> room_info{"room_info"};         // each with its `type`
  static inline Rows<Value> room_price{"room_price"};       // by rooms bought, from 0
  static inline Rows<Value> task_info{"task_info"};
  static inline Rows<Value> achi_info{"achi_info"};  // each with its `id`
  static inline Value diary_info;                    // cgs and storys in order
  static inline Value looptask_info, activity_info;
  static inline Rows<Value> gacha_machine{"gacha_machine"};
  static inline Rows<Value> npc_info{"npc_info"};
  static inline std::vector<Ref<PositionNPC>> npc_position;
  static inline Value event_info;
  static inline Rows<Value> event_table{"event_info"};
  static inline Value entangle_info;
  static inline Rows<Value> entangle_skill{"entangleSkill"};
  static inline Rows<Value> explore_info{"explore_info"};
  static inline Rows<Value> explore_text{"explore_text"};
  static inline Value potential_info;
  static inline Rows<Value> pay_info{"pay_info"};
  static inline Value::List pay_infoArr;  // by id as text
  static inline Rows<Value> payGift_info{"payGift_info"};
  static inline Value::List payGift_infoArr;  // by id as text
  static inline Value mine_info;
  static inline Rows<Value> exchange_info{"item_exchange_info"};
  static inline Value::List exchange_infoArr;  // by id as number
  static inline Value dazao_info, build_info, tjchannel, server_info, channel_tag;
  static inline Rows<Value> avatar_info{"avatar_info"};
  static inline Value::List avatar_infoArr;
  static inline Value pve_info;
  static inline Rows<Value> shop_info{"shop_info"};
  static inline Value::List pve_bot;
  static inline Rows<Value> stage_sp{"stage_sp"};
  static inline Rows<Value> boss_info{"boss_info"};
  static inline Value area_info;
  static inline Rows<Value> skin_info{"skin_info"};
  static inline Rows<Value> mini_game{"mini_game"};
  static inline Rows<Value> chargeReward_info{"chargeReward_info"};
  static inline Value loopStage_info, game_config;
};
