#pragma once
// A monster on a battle field: what attacks ask of it beyond what every monster can do.
#include "monsters/mon_view.h"

class Fighter : public MonView {
 public:
  static constexpr double OSCALE = 0.55;  // the scale with which every fighter begins

  // Like addMovByClass, but on the field: the movie stays where it was put.
  virtual Ref<BitMovieClip> addMovByClassInGround(const std::string& mov, const Movie& look = {}) = 0;
};
