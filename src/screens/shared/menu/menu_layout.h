#pragma once
// How the main menu adapts to a place: which of its buttons show, and the position of the NPCs who want to talk.

enum class MenuLayout {
  STORE_GROUND,
  STACK_GROUND,
  CITY,
  WILD,
  STAGE,
  STAGE_SP,  // special places of the wild, and the lairs of bosses
  MAP,
  BAR,
  GAME_ROOM,
  MINE,
  MARKET,  // the market and the association
  SHOP,
  PVE,
  ALCHEMY
};
