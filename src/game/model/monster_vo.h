#pragma once
// One monster: the data that the server stores, and everything that follows from its row of the monster table.
// MonsterCenter creates the keeper's monsters and updates their growth. Copies for display and battles are created from
// a type.
#include <functional>

#include "game/model/abilities.h"
#include "game/model/server_record.h"
#include "game/tables/monster_row.h"

class EquipVo;
class SkinVo;
struct MasterGlobalAdd;

struct MonsterProcess {  // values of `process`: where a monster is; 1: an egg outside the farm
  static constexpr int IN_STACK = 2, IN_ROOM = 3;
};

// Bonuses from equipment, bonds and costumes, rounded to three decimal places.
struct MonsterAdd : Abilities {
  void update(const Value& data);  // sets the attributes that `data` contains; others keep their value
  Value row() const;               // returns all eighteen attributes as a row
  bool operator==(const MonsterAdd&) const = default;
};

// The stored data of a monster. Copied as a whole for previews.
struct MonsterState {
  bool operator==(const MonsterState&) const = default;

  int64_t id = 0;
  int type = 0;
  std::string nicName;
  int64_t timeGet = 0, timeStart = 0;  // seconds; the monster doesn't grow while timeStart is 0
  int potentialLevel = 1;
  static constexpr int EGG = 0, YOUNG = 1, GROWN = 2;
  int mode = EGG, preMode = EGG;
  int unseen = 0;   // number of stages that the monster has grown since the player last saw it
  int quality = 0;  // 1 to 4, like quality_atk to quality_dex
  double qualityNum = 0;
  int quality_atk = 0, quality_def = 0, quality_hp = 0, quality_dex = 0;
  int process = 1;  // where the monster is: see MonsterProcess
  bool lock = false, sysLock = false;
  int skill_1 = 0, skill_2 = 0;
  bool inExploreTeam = false;
  bool recModeChange = false, recNewGet = false;  // has grown since the player last looked; was gained since the login
  int64_t giftTime = 0;                           // seconds
  bool entangle = false;                          // the monster is bonded
  bool foreign = false;                           // belongs to an opponent, so the keeper's bonuses don't apply
  int entangleLevel = 0;
  int roomId = 0;
  int skin = 0;
  Ref<SkinVo> skinVo;
  int64_t equip1 = 0, equip2 = 0, equip3 = 0, equip4 = 0, equip5 = 0;  // ids of bag entries
  int feel = 0, exp = 0, level = 0, tplevel = 0, tpexp = 0;
  Thousandths potential_hp, potential_atk, potential_def, potential_dex;
  Thousandths g_atk, g_def, g_dex, g_hp;  // growth per level
  MonsterAdd abilityAdd;
  std::map<int, std::string> entangleSkill;  // the chosen skill for each bond level
};

class MonsterVo : public ServerRecord, public MonsterState {
 public:
  static constexpr int EQUIP_SLOTS = 5;

  explicit MonsterVo(int ofType = 0) { type = ofType; }
  FIELDS_IN_CPP
  void init(int ofType) { type = ofType; }
  void buildSkill();
  void buildQuality();                  // calculates the qualities from the growth values
  void buildByArea(double area = 0.5);  // sets the growth values to this share of their ranges
  void buildRandom();
  void setLocalMode(int stage) { mode = stage; }
  void localLevelUp() { ++level; }
  void localTpLevelUp() { ++tplevel; }
  Ref<MonsterVo> clone() const;
  Ref<MonsterVo> lastSeen();  // returns the monster, or a copy at the stage that the player last saw

  // Growth from egg to grown monster, in seconds.
  int time_1() const { return table().time_1; }
  int time_2() const { return table().time_2; }
  int timeTotal() const { return time_1() + time_2(); }
  int checkMode() const;  // the stage according to the clock
  int timeToNextMode() const;
  int64_t timeToNextModeLeft() const;
  int64_t leftTimeOnMode1() const { return std::max<int64_t>(0, time_1() - timePassed()); }
  int64_t leftTimeOnMode2() const { return std::max<int64_t>(0, timeTotal() - timePassed()); }
  int64_t timeToComplete() const { return leftTimeOnMode2(); }
  int64_t timePassed() const;

  int showExp() const;
  int showExpNext() const;
  int maxLevel() const;
  int feedExpMax() const;  // experience that feeding can still add
  int showTpExp() const;
  int showTpExpNext() const;
  bool canTpLevelUp() const;
  int feed_exp() const;  // experience that this monster gives if it is fed to another
  int maxFeel() const;

  int atk() const;
  int def() const;
  int hp() const;
  int dex() const;
  double feelAdd() const;
  int allAdd(std::string_view name = "atk") const;
  int ap_cost() const;
  int skill_1_lv() const;
  int skill_2_lv() const { return tplevel <= 1 ? 1 : tplevel <= 3 ? 2 : 3; }
  int atk_type() const;
  double spd_move() const { return table().spd_move; }
  int spd_atk() const { return table().spd_atk; }
  int atk_dis() const { return table().atk_dis; }
  int pow() const { return table().pow; }
  int powdef() const { return table().powdef; }
  bool isShooter() const { return atk_dis() > 200; }
  const Value& getCurMove() const;  // {type, spd, dis, freq}
  bool isFlying() const;
  int equipType(std::string_view attribute, std::string_view kind) const;
  int64_t equip(int slot) const;  // `slot` is 1 to 5
  void equip(int slot, int64_t itemId);
  Ref<EquipVo> worn(int slot) const;  // null if the slot is empty
  bool hasEquip(int slot) const { return equip(slot) > 0; }
  std::vector<int> getEquipTypes() const;
  int getJxhItemType() const;  // type of the item that fine breeding consumes

  std::string name() const;
  std::string shortName() const;
  std::string desName() const;
  bool unlock() const;
  int skinShowType() const { return skin > 0 ? skin : type; }
  std::string getImg(std::string_view flag = "2") const;  // path; `flag`: stage "0" to "2", "l" (large) or "avatar"
  std::string getCurImg() const { return getImg(std::to_string(mode)); }
  const Value& imgFix() const { return skinRow().imgFix; }
  const Value& ornamentFix() const { return skinRow().ornamentFix; }
  const Value& getCurFix() const { return imgFix()[mode]; }
  const Value& getCardFix() const;
  std::string getCurTalk() const;  // name of the story script of a random chat with the monster
  std::string des() const { return table().des; }
  int element() const { return table().element; }
  int group() const { return table().group; }
  int star() const { return table().star; }
  int job() const { return table().job; }
  int sort() const { return table().sort; }
  bool npc() const { return table().npc; }
  bool hideLib() const { return table().hideLib; }
  int sell_exp() const { return table().sell_exp; }
  int sell_money() const { return table().sell_money; }
  const Value& entangleTask() const { return table().entangleTask; }
  const Value& hasEntangleSkill() const { return table().entangleSkills; }
  static int getStar(int type);
  const MonsterRow& table() const;

  bool isLock() const { return lock || sysLock || entangle; }
  bool inteam() const;
  bool canRemove() const;
  bool countsForQuest(int ofType, int ofMode = -1) const;  // -1: any stage
  bool canEntangle() const;
  bool canGift();  // true if the monster accepts a gift now; also limits how many gifts can be saved up

  // Returns true if a story script exists. The story engine sets it.
  static inline std::function<bool(const std::string& script)> hasScript;

 protected:
  void wasRead() override;

 private:
  const MonsterRow& skinRow() const;
  int value(double base, double growth, std::string_view name, double potential,
            Thousandths MasterGlobalAdd::*global) const;
};
