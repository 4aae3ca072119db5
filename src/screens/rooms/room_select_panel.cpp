/*
 * Lets the player distribute monsters over rooms, one after another, and then saves the result.
 * modePushMon() must come before the panel opens; each tap then runs assign(), which notes the
 * move in moves_ and lets a picture fly to the room. When the last picture has landed, commit()
 * sends the request; closing early commits what was chosen so far.
 */
#include "screens/rooms/room_select_panel.h"

#include "framework/frames/net_bit_img.h"
#include "game/centers/farm/monster_center.h"
#include "game/centers/farm/stack_center.h"
#include "game/centers/session/game.h"
#include "game/model/monster_vo.h"
#include "game/model/room_vo.h"
#include "runtime/time/tween.h"
#include "screens/rooms/room_cells.h"
#include "screens/shared/monsters/mon_card_big_view_ui.h"
#include "screens/shared/tutorial/tutorial.h"
#include "ui/controls/vu_light_button.h"
#include "ui/controls/vu_slider_list.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

struct RoomSelectPanelUI : UIComponent {
  RoomSelectPanelUI() : UIComponent("ui.RoomSelectPanelUI") {}
  Ref<VuSliderList> list_list;
  Ref<MonCardBigUI> ui_mon;
  Ref<VuLightButton> btn_close;
  FIELDS(UIComponent, list_list, ui_mon, btn_close)
  void onSkinComplete() override { ui_mon->tappable(false); }
};

void RoomSelectPanel::created() {
  using Cell = RoomSliderListItem;
  RoomWallPanel::created();
  addFullScreenSkin(ui_ = make<RoomSelectPanelUI>());
  auto cells = [this] {
    auto cell = make<Cell>();
    // The cell counts planned moves too, so its number changes before anything is saved.
    cell->movingIn = [this](auto& room) { return movingInto(room); };
    return cell;
  };
  ui_->list_list->setList(cells, Cell::PAGE, false, Cell::HEIGHT, Cell::ROW, Cell::WIDTH);
  ui_->list_list->onSelect(on<&RoomSelectPanel::assign>(this));
}

void RoomSelectPanel::modePushMon(std::vector<Ref<MonsterVo>> mons, const Callback<>& moved) {
  // The first monster decides the source for the whole list, and at(0) throws if the list is
  // empty.
  fromRoom_ = mons.at(0)->process == MonsterProcess::IN_ROOM;
  mons_ = std::move(mons);
  onComplete_ = moved;
  moves_.clear();
  saving_ = false;
}

void RoomSelectPanel::init() {
  RoomWallPanel::init();
  ui_->list_list->setDatas(listOf(Master->rooms));
  showNext();
  Tutorial::guide(*this);
}

void RoomSelectPanel::reset() {
  mons_.clear();
  ui_->list_list->reset();
}

int RoomSelectPanel::movingInto(const RoomVo& room) const {
  return moves_.contains(room.id) ? int(moves_.at(room.id).size()) : 0;
}

// Planned moves take up space as well: with 2 free places and 2 moves planned, the room is full.
bool RoomSelectPanel::hasSpace(const RoomVo& room) const { return room.curEmptyNum() > movingInto(room); }

void RoomSelectPanel::showNext() {
  ui_->ui_mon->visible = !mons_.empty();
  if (!mons_.empty()) ui_->ui_mon->onData(mons_[0]);
}

void RoomSelectPanel::assign() {
  if (mons_.empty()) return;
  auto cell = std::static_pointer_cast<RoomSliderListItem>(ui_->list_list->curSelectedItem());
  auto room = cell->data().as<RoomVo>();
  auto mon = mons_[0];
  if (mon->roomId == room->id) return Alert::showMsg(lang("魔物已经处在这个牧场啦！"));
  if (!hasSpace(*room)) return Alert::showMsg(lang("目标牧场空间不足。"));
  // The move is noted before the cell is drawn again, because the cell's count reads moves_. mon
  // keeps the monster alive after the erase().
  moves_[room->id].push_back(mon->id);
  mons_.erase(mons_.begin());
  cell->onData(room);
  fly(*mon, *cell);
  showNext();
}

void RoomSelectPanel::fly(const MonsterVo& mon, const RoomSliderListItem& cell) {
  constexpr Point FEET{94, 160};  // the point of the card where the monster's picture starts its flight
  auto body = make<NetBitImg>(mon.getCurImg());
  body->moveTo(mon.getCurFix()["x"].num(), mon.getCurFix()["y"].num());
  auto picture = make<VuSprite>();
  picture->addChild(body);
  picture->tappable(false);
  picture->setScale(0.8);
  // Both ends are converted into this panel's space, because the picture becomes its child.
  Point from = toLocal(ui_->ui_mon->toStage(FEET)), to = cell.middle(*this);
  picture->moveTo(from.x, from.y);
  addChild(picture);
  ++moving_;
  tween(picture, 0.6, {To::x(to.x), To::y(to.y + 40), To::alpha(0.5)},
        {.onComplete = on<&RoomSelectPanel::landed>(this, picture)});
}

void RoomSelectPanel::landed(const Ref<VuSprite>& picture) {
  picture->dispose();
  // After three quick moves moving_ is 3, so only the last landing can save. A panel that has
  // closed meanwhile saves nothing here.
  if (--moving_ == 0 && mons_.empty() && showing()) commit();
}

void RoomSelectPanel::closeHandler() {
  // While a picture flies or a request runs, closing is ignored.
  if (moving_ > 0 || saving_) return;
  if (moves_.empty())
    showOut();
  else
    commit();
}

void RoomSelectPanel::commit() {
  saving_ = true;
  tappable(false);
  Callback<> done = on<&RoomSelectPanel::committed>(this), refused = on<&RoomSelectPanel::showOut>(this);
  std::vector<StackCenter::Move> moves;
  for (auto& [room, ids] : moves_) moves.push_back({room, ids});
  // The request for a move out of a room takes one monster, so the first move is used; otherwise
  // all moves go together, grouped by room.
  if (fromRoom_)
    MonsterCenter::getIns()->moveMonFromRoom(moves[0].monsterId[0], moves[0].roomId, done, refused);
  else
    StackCenter::getIns()->moveMonsToRoom(moves, done, refused);
}

void RoomSelectPanel::committed() {
  showOut();
  // The callback is taken out before it runs, so it runs once and may lead to a new one being set.
  std::exchange(onComplete_, {})();
}
