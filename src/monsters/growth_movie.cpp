/*
 * Builds the movie of a hatching or a growth by putting the monster's own pictures into named
 * places of a ready-made clip. The stage before the change fills three places, and the new stage
 * is added only on request. When the clip completes, a listener takes it off its parent.
 */
#include "monsters/growth_movie.h"

#include "framework/frames/ff.h"
#include "framework/frames/net_bit_img.h"
#include "game/model/monster_vo.h"
#include "runtime/display/clip.h"

namespace {
void put(const Clip& movie, const char* name, const MonsterVo& mon, int mode) {
  auto place = std::dynamic_pointer_cast<Container>(movie.childByName(name));
  // A place that the clip lacks, or that is no container, is passed over without an error.
  if (!place) return;
  auto picture = make<NetBitImg>(mon.getImg(std::to_string(mode)));
  picture->moveTo(mon.imgFix()[mode]["x"].num(), mon.imgFix()[mode]["y"].num());
  picture->mask(place->childByName("mc_mask"));
  // Index 0 puts the picture beneath what the place already holds.
  place->addChildAt(picture, 0);
}

void leave(Event& event) {
  auto movie = event.targetAs<Node>();
  if (movie->parent()) movie->parent()->removeChild(movie);
}
}  // namespace

Ref<Clip> GrowthMovie::of(const MonsterVo& mon, bool whole) {
  auto movie = FF::getMC(mon.preMode == MonsterVo::EGG ? "ui.Hatching" : "ui.GrowingUp");
  for (auto part : {"mc_old", "mc_top", "mc_bottom"}) put(*movie, part, mon, mon.preMode);
  if (whole) put(*movie, "mc_new", mon, mon.mode);
  movie->tappable(false);
  movie->addEventListener(Event::COMPLETE, on<&leave>());
  return movie;
}
