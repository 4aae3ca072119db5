#pragma once
// A city: a view over its row.
#include "runtime/core/value.h"

struct CityRow;

class CityVo : public Object {
 public:
  explicit CityVo(int cid) : cid(cid) {}
  int cid;

  const CityRow& table() const;
  std::string name() const;
  std::string des() const;  // and of its places:
  std::string wildDes() const;
  std::string barDes() const;
  std::string marketDes() const;
  std::string alchemyDes() const;
  std::string xiehuiDes() const;
  int country() const;
  bool openHardModeOpen() const;
  bool openExtraModeOpen() const;
  bool hasMine() const;
  std::string imgSrc() const;
  std::string imgTitle() const;
  std::string marketOpenSnd() const;
  std::string marketBuyStory() const;
  std::string cityShadowImg() const;
  int cityShadowImgFloatX() const;
  int cityShadowImgFloatY() const;
  std::string xiehuiImg() const;
  int xiehuiImgFloatX() const;
  int xiehuiImgFloatY() const;
  std::string xiehuiBgImg() const;
  bool unlock() const { return checkUnlock(cid); }
  static bool checkUnlock(int city);
};
