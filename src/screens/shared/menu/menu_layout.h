#pragma once
// How the main menu makes room on a place: which of its buttons show, and where those stand who want to talk.

enum class MenuLayout {
  STORE_GROUND,
  STACK_GROUND,
  CITY,
  WILD,
  STAGE,
  STAGE_SP,  // also bosses
  MAP,
  BAR,
  GAME_ROOM,
  MINE,
  MARKET,  // also the association
  SHOP,
  PVE,
  ALCHEMY
};
