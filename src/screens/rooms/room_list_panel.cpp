/*
 * Lists the keeper's rooms and opens a small menu on the one that is tapped. select() stores the
 * room in chosen_, showMenu() places the menu, and enter() or edit() acts on the room. The next
 * tap or a press on the list hides the menu. guide() runs whenever the menu appears or goes, so
 * the tutorial points at something visible.
 */
#include "screens/rooms/room_list_panel.h"

#include "framework/device/mobi_event.h"
#include "game/centers/session/game.h"
#include "game/model/game_math.h"
#include "game/model/history_vo.h"
#include "game/model/qel_event.h"
#include "game/model/room_vo.h"
#include "runtime/time/tween.h"
#include "screens/farm/farm_grounds.h"
#include "screens/farm/store_ground_panel.h"
#include "screens/rooms/add_room_panel.h"
#include "screens/rooms/room_cells.h"
#include "screens/rooms/room_edit_panel.h"
#include "screens/shared/tutorial/tutorial.h"
#include "ui/controls/vu_light_button.h"
#include "ui/controls/vu_slider_list.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

struct RoomMenuUI : UIComponent {
  Ref<VuLightButton> btn_edit, btn_in;
  FIELDS(UIComponent, btn_edit, btn_in)
};

struct RoomListPanelUI : UIComponent {
  RoomListPanelUI() : UIComponent("ui.RoomListPanelUI") {}
  Ref<VuSliderList> list_list;
  Ref<RoomMenuUI> ui_menu;
  Ref<VuLightButton> btn_add, btn_close;
  FIELDS(UIComponent, list_list, ui_menu, btn_add, btn_close)
};

void RoomListPanel::created() {
  using Cell = RoomSliderListItem;
  RoomWallPanel::created();
  addFullScreenSkin(ui_ = make<RoomListPanelUI>());
  ui_->list_list->setList<Cell>(Cell::PAGE, false, Cell::HEIGHT, Cell::ROW, Cell::WIDTH);
  ui_->list_list->onSelect(on<&RoomListPanel::select>(this));
  // Any press closes the menu, because the list may start to scroll.
  ui_->list_list->addEventListener(MobiEvent::MOUSE_DOWN(), on<&RoomListPanel::hideMenu>(this));
  ui_->ui_menu->btn_in->onClick(on<&RoomListPanel::enter>(this));
  ui_->ui_menu->btn_edit->onClick(on<&RoomListPanel::edit>(this));
  ui_->btn_add->onClick(on(this, [] { make<AddRoomPanel>()->popIn(); }));
}

void RoomListPanel::init() {
  RoomWallPanel::init();
  whileShown(QELEvent::ROOM_ADD, on<&RoomListPanel::update>(this));
  // The list may still be empty here, which guide(), called by hideMenu(), allows for.
  hideMenu();
  update();
  guide();
}

void RoomListPanel::reset() {
  chosen_ = nullptr;
  ui_->list_list->reset();
}

void RoomListPanel::update() { ui_->list_list->setDatas(listOf(Master->rooms)); }

void RoomListPanel::guide() {
  if (closed_ || !teaching() || ui_->list_list->items.empty()) return;
  // With the menu open the tutorial points at its edit button, otherwise at the first room.
  Tutorial::point(*this, ui_->ui_menu->visible ? Ref<Node>(ui_->ui_menu->btn_edit) : ui_->list_list->items[0], "",
                  true);
}

void RoomListPanel::select() {
  auto cell = std::static_pointer_cast<RoomSliderListItem>(ui_->list_list->curSelectedItem());
  chosen_ = cell->data().as<RoomVo>();
  // The place is given in the space of the menu's parent, because showMenu() moves the menu within
  // it.
  showMenu(cell->middle(*ui_->ui_menu->parent()));
}

void RoomListPanel::showMenu(Point place) {
  auto& menu = ui_->ui_menu;
  menu->visible = true;
  // The menu starts 40 lower and springs up: for a y of 200 it goes from 240 to 200.
  menu->moveTo(place.x, place.y + 40);
  tween(menu, 0.4, {To::y(place.y)}, {.ease = Ease::elasticOut});
  nextTap_->await(on<&RoomListPanel::hideMenu>(this));
  guide();
}

void RoomListPanel::hideMenu() {
  nextTap_->cancel();
  // exchange() returns the old visibility, so guide() runs only if the menu was open. chosen_
  // stays set, because a button of the menu may still need it.
  if (std::exchange(ui_->ui_menu->visible, false)) guide();  // the tutorial points at the room again
}

void RoomListPanel::enter() {
  FarmGrounds::getIns()->cur(chosen_);
  closeHandler();
}

void RoomListPanel::edit() {
  if (!Master->history->openFarmBuild() && !GameMath::ModeTrace) return Alert::showMsg(lang("还没有学会改造牧场呢..."));
  // The new screen takes the room before showOut(), because reset() clears chosen_.
  auto screen = make<RoomEditPanel>(chosen_);
  showOut();
  screen->popIn();
}

void RoomListPanel::closeHandler() {
  showOut();
  StoreGroundPanel::getIns()->popInWith(refTo(this));
}
