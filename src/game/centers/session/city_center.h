#pragma once
// The towns. Each call creates a new record, which only reads the table and the keeper's history.
#include "game/model/city_vo.h"

class CityCenter : public Singleton {
 public:
  static Ref<CityCenter> getIns();
  Ref<CityVo> getCity(int id) const;  // null if there is no such town
  Ref<CityVo> curCity() const;
  void unlockCity(int cid);  // for the developer console; sends no request
};
