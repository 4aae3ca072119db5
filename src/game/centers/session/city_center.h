#pragma once
// The cities. Each call makes its record anew: it only looks at the table and the keeper's history.
#include "game/model/city_vo.h"

class CityCenter : public Singleton {
 public:
  static Ref<CityCenter> getIns();
  Ref<CityVo> getCity(int id) const;  // null when there is none
  Ref<CityVo> curCity() const;
  void unlockCity(int cid);  // for the developer console: the server isn't told
};
