#pragma once
// A monster on a battlefield. Adds to MonView what attacks need.
#include "monsters/mon_view.h"

class Fighter : public MonView {
 public:
  static constexpr double OSCALE = 0.55;  // the initial scale of every fighter

  // Like addMovByClass, but adds the movie to the battlefield, so that it doesn't follow the monster.
  virtual Ref<BitMovieClip> addMovByClassInGround(const std::string& mov, const Movie& look = {}) = 0;
};
