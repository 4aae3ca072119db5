/*
 * Keeps one picture per pose and swaps them in a holder, with the equipment before or behind that
 * holder in the same enlarged figure. Poses and equipment are added first; buildFrame() then loads
 * them and picks a pose if none was chosen. Status changes go through enter(), which kills the
 * timed switch before it changes the pose, so the end of an old attack cannot disturb a newer
 * status.
 */
#include "monsters/mon_mov.h"

#include "game/model/img_center.h"
#include "game/tables/item_row.h"
#include "game/tables/table.h"
#include "monsters/motion.h"

const Value& EquipView::tablePosition() const { return Table::item_info[typeId].position; }

void EquipView::buildView() {
  // Clears the last picture first, because a piece can be built twice: by addEquips() with
  // autoLoad and again by buildFrame().
  removeChildren();
  auto& worn = tablePosition();
  auto picture = make<NetBitImg>();
  picture->loadNow(ImgCenter::getItemImg(typeId, false, worn["img"].flag()));
  picture->moveTo(worn["floatX"].num(), worn["floatY"].num());
  picture->setScale(worn["scale"].num(1));
  picture->rotation = worn["rotation"].num();
  addChild(picture);
}

void MonMov::created() {
  VuSprite::created();
  switch_ = make<Motion>(refTo(this));
  switch_->rests = false;  // runs on while a cast show pauses the battle, so that the caster's pose ends
  figure_->setScale(FIGURE_SCALE);
  figure_->addChild(holder_);
  addChild(figure_);
}

void MonMov::addFrameByMon(const std::string& name, int type, int mode, const std::string& tag) {
  auto& fix = ImgCenter::getMonQFix(type, mode, tag);
  if (fix.none() || fix["close"].flag()) return;
  addFrame(name, ImgCenter::getMonQImg(type, mode, tag), fix["x"].whole(), fix["y"].whole(),
           std::to_string(mode) + tag);
}

void MonMov::addFrame(const std::string& name, const std::string& imgsrc, int floatX, int floatY,
                      const std::string& tag) {
  auto frame = frames_[name] = make<MonMovFrame>();
  frame->moveTo(floatX, floatY);
  frame->frameSrc = imgsrc;
  frame->tag = tag;
}

void MonMov::addEquips(const std::vector<int>& equipTypes, const Value& ornamentPosition, bool autoLoad) {
  ornamentFix_ = ornamentPosition;
  for (int type : equipTypes) {
    if (type <= 0) continue;
    auto ornament = make<EquipView>(type);
    auto& worn = ornament->tablePosition();
    // An item whose position is missing or "0" has no place on the body and gets no view.
    if (worn["position"].text("0") == "0") continue;
    // Front pieces go on top of everything. The others take the holder's index and push the holder
    // up by one, so they lie directly behind the body but over the back pieces added earlier.
    figure_->addChildAt(ornament, worn["front"].flag() ? figure_->childCount() : figure_->childIndex(holder_.get()));
    ornaments_.push_back(ornament);
    if (autoLoad) ornament->buildView();
  }
  ornamentGotoFrame();
}

void MonMov::updateEquips(const std::vector<int>& equipTypes) {
  for (auto& ornament : std::exchange(ornaments_, {})) ornament->dispose();
  addEquips(equipTypes, ornamentFix_, true);
}

void MonMov::buildFrame() {
  for (auto& ornament : ornaments_) ornament->buildView();
  for (auto& [name, frame] : frames_) frame->loadNow(frame->frameSrc);
  // A status that was set before the build is kept; only a body that never had one starts in
  // NORMAL.
  if (status == -1) statusNormal();
  builded = true;
}

void MonMov::enter(int newStatus, const char* frame) {
  switch_->kill();
  status = newStatus;
  gotoFrame(frame);
}

void MonMov::statusNormal() { enter(MonMovStatus::NORMAL, MonMovFramesType::NORMAL); }
void MonMov::statusBeforeAtk() { enter(MonMovStatus::BEFOREATK, MonMovFramesType::BEFOREATK); }

void MonMov::statusAttack(int resetTime, bool skillFrameFirst) {
  if (skillFrameFirst && frames_.contains(MonMovFramesType::SKILL))
    enter(MonMovStatus::SKILL, MonMovFramesType::SKILL);
  else
    enter(MonMovStatus::ATTACK, MonMovFramesType::ATTACK);
  // At least 1 ms, because Motion ends a step of 0 seconds inside play() and the attack pose would
  // be gone before it was seen. A resetTime of 400 gives 0.4 s.
  switch_->play(Motion::Steps{{std::max(resetTime, 1) / 1000.0}}, on<&MonMov::statusNormal>(this));
}

void MonMov::statusWalk(int delay) {
  // Asking again for the same walk leaves its rhythm alone; a restart on every call would hold the
  // body in the WALK pose.
  if (status == MonMovStatus::MOVE && walkDelay == delay) return;
  walkDelay = delay;
  enter(MonMovStatus::MOVE, MonMovFramesType::WALK);
  switch_->loop([this] {
    // Read again for each step, so a changed walkDelay counts from the next step on. The minimum
    // of 1 ms matters: two steps without a duration would make the loop call itself without end.
    // With 350, WALK stays for 0.35 s, then NORMAL for 0.35 s.
    double pace = std::max(walkDelay, 1) / 1000.0;
    return Motion::Steps{{pace, {}, on<&MonMov::gotoFrame>(this, MonMovFramesType::NORMAL)},
                         {pace, {}, on<&MonMov::gotoFrame>(this, MonMovFramesType::WALK)}};
  });
}

void MonMov::gotoFrame(const std::string& name) {
  auto frame = frames_.find(name);
  if (frame == frames_.end()) frame = frames_.find(MonMovFramesType::NORMAL);
  // Without even a NORMAL picture the old one stays. A frame that is already shown is not added
  // again.
  if (frame == frames_.end() || frame->second == current_) return;
  holder_->removeChildren();
  current_ = frame->second;
  holder_->addChild(current_);
  ornamentGotoFrame();
}

void MonMov::ornamentGotoFrame() {
  for (auto& ornament : ornaments_) {
    // The place depends on the item's position first and on the tag of the current frame second. A
    // piece without a place for this pose is hidden, and one whose place gives no rotation keeps
    // the rotation it had.
    auto& place = ornamentFix_[ornament->tablePosition()["position"].text()][current_ ? current_->tag : ""];
    ornament->visible = !place.none() && !place["hide"].flag();
    ornament->moveTo(place["x"].num(), place["y"].num());
    ornament->rotation = place["rotation"].num(ornament->rotation);
  }
}

void MonMov::pause() { switch_->pause(); }
void MonMov::resume() { switch_->resume(); }

void MonMov::dispose() {
  switch_->kill();
  holder_->removeChildren();
  // Only the current frame hangs in the holder, so the pictures of the other poses have to be
  // disposed one by one.
  for (auto& [name, frame] : std::exchange(frames_, {})) frame->dispose();
  VuSprite::dispose();
}
