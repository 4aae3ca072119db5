#pragma once
// Ids of tutorial steps and of marks that are recorded once, and quests during which screens show tutorials. The
// keeper's history stores what is done; GuideCenter updates it.
#include <array>

#include "game/tables/named_rows.h"

// The main tutorial. Its steps run strictly in the order of `Process`. guide_main in the history is the next step.
struct GMain {
  static constexpr const char* firstStory = "firstStory";
  static constexpr const char* addMonToTeam = "addMonToTeam";
  static constexpr const char* addMonToTeam2 = "addMonToTeam2";
  static constexpr const char* addMonToTeam3 = "addMonToTeam3";
  static constexpr const char* addMonToTeam4 = "addMonToTeam4";
  static constexpr const char* getFirstTask = "getFirstTask";
  static constexpr const char* battleTeach = "battleTeach";
  static constexpr const char* finishTask = "finishTask";
  static constexpr const char* finishTask2 = "finishTask2";
  static constexpr const char* finishTask3 = "finishTask3";
  static constexpr const char* stackMon0 = "stackMon";
  static constexpr const char* stackMon1 = "stackMon1";
  static constexpr const char* stackMon2 = "stackMon2";
  static constexpr const char* stackMon25 = "stackMon25";
  static constexpr const char* stackMon3 = "stackMon3";
  static constexpr const char* stackMon4 = "stackMon4";
  static constexpr const char* stackMon5 = "stackMon5";
  static constexpr const char* stackMon6 = "stackMon6";
  static constexpr const char* stackMon7 = "stackMon7";
  static constexpr const char* stackMon8 = "stackMon8";
  static constexpr const char* stackMon85 = "stackMon85";
  static constexpr const char* stackMon9 = "stackMon9";
  static constexpr const char* goCity0 = "goCity0";
  static constexpr const char* goCity1 = "goCity1";
  static constexpr const char* goCity2 = "goCity2";
  static constexpr const char* goCity3 = "goCity3";
  static constexpr const char* goXiehui1 = "goXiehui";
  static constexpr const char* goXiehui2 = "goXiehui2";
  static constexpr const char* goXiehui3 = "goXiehui3";
  static constexpr const char* goXiehui4 = "goXiehui4";
  static constexpr const char* finishTaskB = "finishTaskB";
  static constexpr const char* finishTaskB2 = "finishTaskB2";
  static constexpr const char* finishTaskB3 = "finishTaskB3";
  static constexpr const char* goWild1 = "goWild1";
  static constexpr const char* goWild2 = "goWild2";
  static constexpr const char* goWild3 = "goWild3";
  static constexpr const char* goWildOver = "goWildOver";

  static constexpr std::array Process{
      firstStory,   addMonToTeam, addMonToTeam2, addMonToTeam3, addMonToTeam4, getFirstTask, battleTeach, finishTask,
      finishTask2,  finishTask3,  stackMon0,     stackMon1,     stackMon2,     stackMon25,   stackMon3,   stackMon4,
      stackMon5,    stackMon6,    stackMon7,     stackMon8,     stackMon85,    stackMon9,    goCity0,     goCity1,
      goCity2,      goCity3,      goXiehui1,     goXiehui2,     goXiehui3,     goXiehui4,    finishTaskB, finishTaskB2,
      finishTaskB3, goWild1,      goWild2,       goWild3,       goWildOver};

  static constexpr const char* battleTeach2 = "battleTeach2";  // recorded once, independently of the order

  // No longer used, but reserved: don't reuse these ids.
  static constexpr const char* makeTeamEnd = "mt_e";
  static constexpr const char* firstTaskEnd = "ft_e";
  static constexpr const char* firstTaskFinishEnd = "ftf_e";
  static constexpr const char* putEggEnd = "pe_e";
  static constexpr const char* speedEggEnd = "se_e";
  static constexpr const char* getMonEnd = "gmon_e";
};

// Side tutorials, first hints, marks that quest steps wait for, and hidden marks for achievements. They have no order.
struct GSub {
  static constexpr const char* BUY_EGG3 = "buyEgg3";
  static constexpr const char* SELL_MON = "sellMon";
  static constexpr const char* SELL_MON2 = "sellMon2";
  static constexpr const char* SELL_MON3 = "sellMon3";
  static constexpr const char* START_WILD = "startWild";
  static constexpr const char* TASK_STATUS_FEED_MON = "taskFeedMon";  // quest steps wait until a monster was fed
  static constexpr const char* TASK_STATUS_BUY_EGG = "taskBuyEgg";    // quest steps wait until an egg was bought
  static constexpr const char* TASK_STATUS_BUILD = "taskBuild";       // quest steps wait until a room was rebuilt
  static constexpr const char* TASK_SELL_MON = "taskSellMon";         // quest steps wait until a monster was sold
  static constexpr const char* FIRST_OUT = "firstOut";                // the keeper has left the farm once
  static constexpr const char* FIRST_FAIL = "firstBlood";             // a battle was lost for the first time
  static constexpr const char* FIRST_FAIL2 = "firstBlood2";
  static constexpr const char* FIRST_FAIL3 = "firstBlood3";
  static constexpr const char* MINE_FAIL = "minefail";
  static constexpr const char* OPEN_BUILD = "openBuild";
  static constexpr const char* OPEN_MARKET = "openMarket";
  static constexpr const char* OPEN_PVE = "openPve";
  static constexpr const char* OPEN_BAR = "openBar";
  static constexpr const char* OPEN_XIEHUI = "openXiehui";
  static constexpr const char* OPEN_KEGACHA = "openKeGacha";
  static constexpr const char* OPEN_EXPLORE = "openExplore";
  static constexpr const char* OPEN_ALCHEMY = "openAlchemy";
  static constexpr const char* GUIDE_ALCHEMY = "galchemy1";
  static constexpr const char* GUIDE_ALCHEMY2 = "galchemy2";
  static constexpr const char* BUILD_READY = "buildReady";
  static constexpr const char* BUILD_OVER = "buildOver";
  static constexpr const char* PASS_AREA2 = "passArea2";
  static constexpr const char* HARD_MODE = "hardMode";
  static constexpr const char* POTENTIAL_OVER = "potential";  // quest steps wait until a potential was raised
  static constexpr const char* ALCHEMY_OVER = "alchemy";      // quest steps wait until something was forged
  static constexpr const char* OPEN_MINE_EXPLORE = "openMineExp";
  static constexpr const char* OPEN_MINE = "openMine";
  static constexpr const char* GUIDE_MINE = "gmine1";
  static constexpr const char* GUIDE_ENTANGLE = "gentangle1";
  static constexpr const char* GUIDE_POTENTIAL = "potential1";
  static constexpr const char* GUIDE_MINE_DIG = "guideMineDig";
  static constexpr const char* OPEN_SHOP = "openShop";
  static constexpr const char* OPEN_MINE_EXCHANGE = "opmnex";
  // The keeper has a grown monster with 3 stars or more whose four qualities are 1.
  static constexpr const char* ACHI_4C = "c4";
  static constexpr const char* ACHI_5Star = "5Star";  // a 5-star egg was drawn in a bar
  static constexpr const char* ACHI_VIP = "vip";      // the keeper has become a special keeper (VIP)
  // The keeper has a battle team of four monsters with quality 4.
  static constexpr const char* ACHI_fullGold = "fullGold";

  // No longer used, but reserved: don't reuse these ids.
  static constexpr const char *BUY_EGG1 = "buyEgg1", *BUY_EGG2 = "buyEgg2", *OPEN_EVENT = "openEvent",
                              *PASS_AREA3 = "passArea3", *PASS_AREA4 = "passArea4", *PASS_AREA5 = "passArea5";
};

struct GQuest {
  static constexpr const char* FIRST_DRAW = "1001006"_task;    // its fourth step requires a draw at an egg machine
  static constexpr const char* EXAM = "1001011"_task;          // requires a stage at a higher level
  static constexpr const char* BUILD = "1001012"_task;         // requires a rebuilt room
  static constexpr const char* BUY_AND_SELL = "2001000"_task;  // requires a bought egg, then a sold monster
  static constexpr int SELLING_STEP = 2, SOLD_SPECIES = 1001010_monster;
  static constexpr const char* FIRST_LOSS = "2001001"_task;  // starts after the first lost battle
};
