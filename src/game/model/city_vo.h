/*
 * Keeps nothing but the town's number: the getters look their values up through table() or build a
 * name from cid, so there are no copies to update. Whether the town and its harder modes are open
 * also depends on the player's history, so those answers can change during the life of the object.
 */
#pragma once
// A town, as described by its row in the tables.
#include "game/tables/home_rows.h"

class CityVo : public Object {
 public:
  // Explicit, so that a plain number isn't silently converted to a town.
  explicit CityVo(int cid) : cid(cid) {}
  int cid;

  const CityRow& table() const;
  std::string name() const { return table().name; }
  std::string des() const { return table().des; }  // describes the town; the next five functions describe its places
  std::string wildDes() const { return table().wild; }
  std::string barDes() const { return table().bar; }
  std::string marketDes() const { return table().market; }
  std::string alchemyDes() const { return table().alchemy; }
  std::string xiehuiDes() const { return table().xiehui; }
  int country() const { return table().country; }
  bool openHardModeOpen() const;
  bool openExtraModeOpen() const;
  bool hasMine() const;
  // The number is added without leading zeros: town 3 uses bg_city_3.jpg here, but
  // title_city3.png, without the second underscore, for its title.
  std::string imgSrc() const { return "data/img/bg/bg_city_" + std::to_string(cid) + ".jpg"; }
  std::string imgTitle() const { return "data/img/city/title_city" + std::to_string(cid) + ".png"; }
  std::string marketMachine() const { return "sc_city" + std::to_string(cid); }  // id of the market's egg machine
  std::string barMachine() const { return "bar_city" + std::to_string(cid); }
  std::string marketOpenSnd() const { return table().marketOpenSnd; }
  std::string marketBuyStory() const;
  std::string cityShadowImg() const { return table().cityShadowImg; }
  int cityShadowImgFloatX() const { return table().cityShadowImgFloatX; }
  int cityShadowImgFloatY() const { return table().cityShadowImgFloatY; }
  std::string xiehuiImg() const { return table().xiehuiImg; }
  int xiehuiImgFloatX() const { return table().xiehuiImgFloatX; }
  int xiehuiImgFloatY() const { return table().xiehuiImgFloatY; }
  std::string xiehuiBgImg() const { return table().xiehuiBgImg; }
  bool unlock() const { return checkUnlock(cid); }
  // Static, so that a town can be tested by its number alone, without creating a CityVo.
  static bool checkUnlock(int city);
};
