#pragma once
// The cities, one record each.
#include <map>

#include "game/model/city_vo.h"

class CityCenter : public Singleton {
 public:
  static Ref<CityCenter> getIns();
  Ref<CityVo> getCity(int id);  // null when there is none
  Ref<CityVo> curCity();
  void unlockCity(int cid);  // for the developer console: the server isn't told

 private:
  std::map<int, Ref<CityVo>> citys_;
};
