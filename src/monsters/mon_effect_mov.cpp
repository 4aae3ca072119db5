/*
 * Turns table rows into movies that play on a monster. ofEquips() collects one effect object per
 * known id of the worn equipment, and startEffect() reads the row at each start and has the view
 * create the clip. The effect keeps just a weak reference to the latest clip, so pause, resume and
 * dispose reach it only while something else keeps it alive.
 */
#include "monsters/mon_effect_mov.h"

#include "framework/frames/bit_movie_clip.h"
#include "framework/maths/random.h"
#include "game/tables/item_row.h"
#include "game/tables/table.h"
#include "monsters/mon_view.h"

static const Value& effectRow(const std::string& typeId) { return Table::monster_setting.effectMov[typeId]; }

const Value& BaseMonEffectMov::table() const { return effectRow(typeId); }

void BaseMonEffectMov::startEffect(MonView& target) {
  auto& row = para();
  // A rotation of -1 asks for a new random angle at each start. With faceTo set, a monster that
  // faces right gives -1 here, which mirrors scaleX and floatX alike: a floatX of 20 becomes -20.
  int rotation = row["rotation"].whole(), facing = row["faceTo"].flag() ? target.curFaceto() : 1;
  lastMov_ =
      target.addMovByClass(row["mov"].text(), {.at = Movie::Place(row["position"].whole()),
                                               .scale = {row["scaleX"].num(1) * facing, row["scaleY"].num(1)},
                                               .fps = row["fps"].whole(),
                                               .rotation = double(rotation == -1 ? Random::integer(1, 360) : rotation),
                                               .offset = {row["floatX"].num() * facing, row["floatY"].num()},
                                               .layer = row["top"].flag() ? Movie::OVER : Movie::UNDER,
                                               .loop = row["loop"].whole(1)});
}

void BaseMonEffectMov::pause() {
  if (auto mov = lastMov_.lock()) mov->stop();
}

void BaseMonEffectMov::resume() {
  // A clip without a parent is no longer on display, so it is not set going again.
  if (auto mov = lastMov_.lock(); mov && mov->parent()) mov->play();
}

void BaseMonEffectMov::dispose() {
  // The reference is emptied before the clip is disposed, so a second dispose() finds nothing to
  // do.
  if (auto mov = std::exchange(lastMov_, {}).lock()) mov->dispose();
}

void MonEffectMovKeep::startEffect(MonView& target) {
  // A call that comes too early is dropped, not kept for later; the caller has to ask again.
  if (!cd_.cooldown()) return;
  cd_.activity();
  BaseMonEffectMov::startEffect(target);
}

void MonEffectMovKeep::pause() {
  BaseMonEffectMov::pause();
  cd_.pause();
}

void MonEffectMovKeep::resume() {
  BaseMonEffectMov::resume();
  cd_.resume();
}

Ref<BaseMonEffectMov> MonEffectMovType::getMonEffectMovByTypeId(const std::string& typeId) {
  if (effectRow(typeId)["movController"].text() == "2") return make<MonEffectMovKeep>(typeId);
  return make<BaseMonEffectMov>(typeId);
}

std::vector<Ref<BaseMonEffectMov>> MonEffectMovType::ofEquips(const std::vector<int>& equipTypes) {
  std::vector<Ref<BaseMonEffectMov>> all;
  for (int type : equipTypes) {
    // Entries of 0 or less name no item and must not reach the table.
    if (type <= 0) continue;
    for (auto& id : Table::item_info[type].effectMovs.list())
      if (!effectRow(id.text()).none()) all.push_back(getMonEffectMovByTypeId(id.text()));
  }
  return all;
}
