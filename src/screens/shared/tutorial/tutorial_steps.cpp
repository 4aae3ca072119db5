// The main tutorial, screen by screen. GMain::Process has the order of its steps.
#include "screens/shared/tutorial/tutorial.h"

namespace {
using enum TutorialStep::End;
// Names for the bare bool in the glide column of the rows.
constexpr bool GLIDES = true, JUMPS = false;
// Paths shared by several rows, in the form that NodeFinder takes: node names joined by slashes,
// below the screen.
constexpr auto FIRST_TALKER = "list_npc/NPCSliderListItem", FIRST_SLOT = "stack_0";

// Makes a row that plays a story. The empty target keeps Tutorial::guide() from starting a
// pointer, so the glide value has no effect here. As the row is SAVED, the step is finished before
// the story starts, not when it ends.
constexpr TutorialStep story(const char* step, const char* screen, const char* script) {
  return {step, screen, SAVED, "", "", JUMPS, script};
}

// A row is found by its step and screen together, so one step may have rows for several screens.
// GMain::stackMon7 is an example: in the hatchery its row is OPEN and only points at the first
// slot, while the row of MonsterViewPanel plays the story and finishes the step. GMain::stackMon9
// is finished by whichever of its three screens calls guide() first; on MonsterViewPanel it has
// neither target nor story, so nothing is shown. The rows are grouped by place, and their order
// doesn't decide which step comes next. A renamed screen class needs its name changed here too, or
// its steps are no longer found.
constexpr TutorialStep STEPS[] = {
    // the ranch
    {GMain::addMonToTeam, "StoreGroundPanel", LOCAL, "btn_zhanzheng", "ui.guideicon_addMonToTeam", JUMPS},
    {GMain::getFirstTask, "StoreGroundPanel", SAVED, "NPCSliderListItem/mc_point", "ui.guideicon_getFirstTask", GLIDES},
    {GMain::finishTask, "StoreGroundPanel", LOCAL, "btn_task", "ui.guideicon_finishTask", JUMPS},
    {GMain::stackMon0, "StoreGroundPanel", SAVED, "btn_stackGround", "ui.guideicon_stackMon", GLIDES},
    story(GMain::goCity0, "StoreGroundPanel", "sys_guide_4"),
    {GMain::goCity1, "StoreGroundPanel", SAVED, "btn_outSide", "ui.guideicon_mx1", GLIDES},

    // the hatchery
    story(GMain::stackMon1, "StackGroundPanel", "sys_guide_2a"),
    {GMain::stackMon2, "StackGroundPanel", LOCAL, FIRST_SLOT, "ui.guideicon_stackMon2", GLIDES},
    {GMain::stackMon25, "EggSelectPanel", LOCAL, "EggSelectSliderListItem", "", GLIDES},
    story(GMain::stackMon3, "StackGroundPanel", "sys_guide_2"),
    {GMain::stackMon4, "StackGroundPanel", LOCAL, FIRST_SLOT, "ui.guideicon_stackMon3", GLIDES},
    {GMain::stackMon7, "StackGroundPanel", OPEN, FIRST_SLOT, "", GLIDES},
    {GMain::stackMon85, "RoomSelectPanel", SAVED, "RoomSliderListItem", "", GLIDES},
    {GMain::stackMon9, "StackGroundPanel", SAVED, "btn_storeGround", "ui.guideicon_stackMon9", GLIDES},

    // team and monsters
    {GMain::addMonToTeam3, "MonsterSelectPanel", SAVED, "list_monster/ui_card", "ui.guideicon_addMonToTeam3", GLIDES},
    {GMain::stackMon5, "MonsterViewPanel", LOCAL, "btn_spd", "ui.guideicon_stackMon5", GLIDES},
    {GMain::stackMon6, "UseItemPanel", LOCAL, "btn_yes", "", GLIDES},
    story(GMain::stackMon7, "MonsterViewPanel", "sys_guide_3"),
    {GMain::stackMon8, "MonsterViewPanel", LOCAL, "btn_get", "", GLIDES},
    {GMain::stackMon9, "MonsterViewPanel", SAVED},
    {GMain::stackMon9, "MonsterListPanel", SAVED, "btn_close", "", JUMPS},
    {GMain::addMonToTeam2, "TeamPanel", LOCAL, "item_1", "ui.guideicon_addMonToTeam2", JUMPS},
    {GMain::addMonToTeam4, "TeamPanel", SAVED, "btn_close", "", GLIDES},

    // quests
    {GMain::finishTask2, "TaskPanel", LOCAL, "TaskSliderItem", "ui.guideicon_finishTask2", GLIDES},
    {GMain::finishTask3, "TaskViewPanel", SAVED, "btn_finish", "ui.guideicon_finishTask3", GLIDES},
    {GMain::finishTaskB2, "TaskPanel", LOCAL, "TaskSliderItem", "ui.guideicon_finishTask2", GLIDES},
    {GMain::finishTaskB3, "TaskViewPanel", SAVED, "btn_finish", "ui.guideicon_finishTask3", GLIDES},

    // the town
    story(GMain::goCity3, "CityPanel", "sys_guide_7"),
    {GMain::goXiehui1, "CityPanel", SAVED, "btn_xiehui", "", JUMPS},
    {GMain::goXiehui2, "XiehuiPanel", SAVED, FIRST_TALKER, "", GLIDES},
    {GMain::goXiehui3, "XiehuiPanel", SAVED, "btn_city", "", JUMPS},
    {GMain::goXiehui4, "CityPanel", SAVED, FIRST_TALKER, "", GLIDES},
    {GMain::finishTaskB, "CityPanel", SAVED, "btn_task", "", GLIDES},
    {GMain::goWild1, "CityPanel", SAVED, "btn_wild", "ui.guideicon_goWild", GLIDES},

    // maps and stages
    {GMain::goCity2, "GlobalMapPanel", SAVED, "city_1", "ui.guideicon_city1", GLIDES},
    {GMain::goWild2, "WildPanel", SAVED, "stage_0101", "ui.guideicon_goWild2", JUMPS},
    {GMain::goWild3, "StagePanel", SAVED, "btn_start", "", GLIDES},
};

}  // namespace

// Compares the text of both names, not their pointers. The result points into the constant table,
// so it stays valid and the caller doesn't own it.
const TutorialStep* TutorialStep::find(std::string_view step, std::string_view screen) {
  // The first match wins: a second row with the same step and screen would have no effect.
  for (auto& row : STEPS)
    if (step == row.step && screen == row.screen) return &row;
  // The usual result when a screen asks while another screen's step is current. Tutorial::guide()
  // then returns an empty string and leaves the step and the pointer as they are.
  return nullptr;
}
