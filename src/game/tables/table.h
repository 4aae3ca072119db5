#pragma once
// The static tables: everything the game knows from its makers. Loaded once, before the login; read-only afterwards,
// but for game_config, which the server may replace. Texts are translated and indexes built while loading. A row that
// is missing reads as an empty one and leaves a line in the log.
#include "game/model/equip_build_vo.h"
#include "game/tables/item_row.h"
#include "game/tables/monster_row.h"
#include "game/tables/place_price_row.h"
#include "game/tables/rows.h"
#include "game/tables/skill_row.h"
#include "game/tables/table_source.h"

class PositionNPC;

class Table {
 public:
  // False when a table is missing that the game needs; the log names it.
  static bool startUp();  // from the loaded resources
  static bool startUp(const TableSource& source);
  static std::function<void(const std::string& progress)> onProgress;  // the title screen's status line

  static Value setting, game_setting;
  static Rows<Value> city_info;
  static Rows<Value> farm_level;  // total experience by level of the keeper
  static Rows<MonsterRow> monster_info;
  static std::vector<const MonsterRow*> monster_infoArr;  // by `sort` as text
  static Rows<SkillRow> monster_skill;
  static Value monster_setting, monster_group, monster_element;
  static Rows<Value> monster_level;  // total experience by level of a monster
  static Value stack_info;
  static Rows<PlacePriceRow> stack_price;  // by slots bought, from 0
  static Value alchemyStack_price;         // by stations held
  static Value team_info;
  static Rows<Value> stage_info;
  static Rows<ItemRow> item_info;
  static std::vector<EquipBuildVo> equipbuild_list;  // the forge's recipes
  static Rows<Value> room_info;                      // each with its `type`
  static Rows<PlacePriceRow> room_price;             // by rooms bought, from 0
  static Rows<Value> task_info;
  static Rows<Value> achi_info;  // each with its `id`
  static Value diary_info;       // cgs and storys in order
  static Value looptask_info, activity_info;
  static Rows<Value> gacha_machine;
  static Rows<Value> npc_info;
  static std::vector<Ref<PositionNPC>> npc_position;
  static Value event_info;
  static Rows<Value> event_table;
  static Value entangle_info;
  static Rows<Value> entangle_skill;
  static Rows<Value> explore_info;
  static Rows<Value> explore_text;
  static Value potential_info;
  static Rows<Value> pay_info;
  static Value::List pay_infoArr;  // by id as text
  static Rows<Value> payGift_info;
  static Value::List payGift_infoArr;  // by id as text
  static Value mine_info;
  static Rows<Value> exchange_info;
  static Value::List exchange_infoArr;  // by id as number
  static Value dazao_info, build_info, tjchannel, server_info, channel_tag;
  static Rows<Value> avatar_info;
  static Value::List avatar_infoArr;
  static Value pve_info;
  static Rows<Value> shop_info;
  static Value::List pve_bot;
  static Rows<Value> stage_sp;
  static Rows<Value> boss_info;
  static Value area_info;
  static Rows<Value> skin_info;
  static Rows<Value> mini_game;
  static Rows<Value> chargeReward_info;
  static Value loopStage_info, game_config;
};
