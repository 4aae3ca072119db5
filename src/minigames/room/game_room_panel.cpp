#include "minigames/room/game_room_panel.h"

#include "framework/display/stage_locator.h"
#include "framework/drivers/scope.h"
#include "game/centers/adventure/mini_game_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/model/game_setting.h"
#include "game/model/qel_event.h"
#include "game/tables/table.h"
#include "minigames/room/mini_game_start_panel.h"
#include "runtime/text/text_field.h"
#include "screens/shared/menu/main_menu.h"
#include "screens/shared/places/drag_glide.h"
#include "screens/shared/places/mini_game_hooks.h"
#include "screens/shared/places/qel_event_button.h"
#include "screens/shared/when_closed.h"
#include "screens/shop/shop_list_panel.h"

namespace {
constexpr int GAME_COIN = 20032_item;
constexpr double DAMPING = 0.8;
constexpr double SCALE_HEIGHT = 600;  // distance from the middle at which a poster is smallest, at the design size

double middle() { return StageLocator::buildHeight / 2; }
double screenHeight() { return StageLocator::stageBottom() - StageLocator::stageTop(); }

const bool showGameRoomHooked = showGameRoom.shownBy([](const Ref<TRELPopPanel>& from, const Callback<>& done) {
  from->showOut();
  GameRoomPanel::getIns()->popInWith(from);
  whenClosed(*GameRoomPanel::getIns(), done);
});
}  // namespace

struct GameRoomGameBtnUI : VuLightButton {
  Ref<TextField> text_coinNum;
  FIELDS(VuLightButton, text_coinNum)
};

struct GameRoomPanelCenterUI : UIComponent {
  std::vector<Ref<GameRoomGameBtnUI>> btns;  // in the order of the games' types
  void onSkinComplete() override { btns = bindNumbered<GameRoomGameBtnUI>("btn_game"); }
};

struct GameRoomPanelBottomUI : UIComponent {
  Ref<VuLightButton> btn_buyCoin;
  Ref<TextField> text_coin;
  Ref<QELEventButton> btn_exchange;
  FIELDS(UIComponent, btn_buyCoin, text_coin, btn_exchange)
};

struct GameRoomPanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<GameRoomPanelCenterUI> ui_center;
  Ref<GameRoomPanelBottomUI> ui_bottom;
  Ref<VuLightButton> btn_close;
  Ref<Node> mc_title, mc_bg;
  FIELDS(UIComponent, ui_center, ui_bottom, btn_close, mc_title, mc_bg)

  void onSkinComplete() override {
    for (auto& node : std::vector<Ref<Node>>{ui_bottom, btn_close})
      node->y += StageLocator::stageBottom() - StageLocator::buildHeight;
    for (auto& node : std::vector<Ref<Node>>{mc_title, btn_close}) node->x += StageLocator::stageLeft();
    mc_title->tappable(false);
    StageLocator::setfullWithNoFix(mc_bg);
  }
};

void GameRoomPanel::created() {
  HubPanel::created();
  addChild(ui_ = make<GameRoomPanelUI>("ui.GameRoomPanelUI"));
  scenery->addChild(ui_->mc_bg);
  scenery->addChild(ui_->ui_center);
  glide_ = make<DragGlide>(ui_->ui_center, scenery, DAMPING);
  glide_->sideways = false;
  int type = 0;
  for (auto& button : ui_->ui_center->btns) button->onClick(on<&GameRoomPanel::gameHandler>(this, ++type));
  ui_->ui_bottom->btn_buyCoin->onClick(on(this, [] { ShopListPanel::showWithTeam("slmzx"); }));
  ui_->btn_close->sound_click = closeSound;
  ui_->btn_close->onClick(on<&GameRoomPanel::closeHandler>(this));
}

// Only a place (HubPanel) is accepted as the opener. The bag or the quest list may also open this panel again when they
// close, but the close button must not lead back to them.
void GameRoomPanel::popInWith(const Ref<TRELPopPanel>& opener) {
  HubPanel::popInWith(std::dynamic_pointer_cast<HubPanel>(opener));
}

void GameRoomPanel::init() {
  visible = true;  // a mini-game hides the room, and a logout during the game leaves it hidden
  updateGames();
  updateCoin();
  step();
  ui_->ui_bottom->btn_exchange->loadByBtnData(Table::activity_info.specialBtn["gameRoomExchangeBtn"]);
  if (!enter(MenuLayout::GAME_ROOM, "gameroom", {ui_->ui_bottom, ui_->btn_close})) return;
  closeOnBack();
  ui_->mc_title->y = MainMenu::top();  // directly below the menu's bar
  whileShown(QELEvent::ITEM_NUM_CHANGE, on<&GameRoomPanel::updateCoin>(this));
  scope().eachFrame(on<&GameRoomPanel::step>(this));
}

void GameRoomPanel::showInEnd() {
  HubPanel::showInEnd();
  if (MiniGameCenter::getIns()->gameRecords) return;
  tappable(false);  // the room ignores taps until the best scores have arrived
  auto came = on(this, [this] { tappable(showing()); });
  MiniGameCenter::getIns()->getRecord(came, came);
}

void GameRoomPanel::updateGames() {
  int type = 0;
  double last = 0;
  for (auto& button : ui_->ui_center->btns) {
    MiniGameVo game(++type);
    button->text_coinNum->text("×" + std::to_string(game.coin()));
    button->visible = game.isOpen();
    if (button->visible) last = button->y;
  }
  // The list can be dragged until its first or last poster is in the middle. fixDragRecWithMainUI would add room for
  // the menu's bars, which is subtracted here.
  Rect bars;
  GameSetting::fixDragRecWithMainUI(bars, 1, false);
  glide_->area = {0, StageLocator::stageTop() - middle() + bars.bottom(), StageLocator::buildWidth,
                  screenHeight() + last - bars.height};
  ui_->ui_center->y = std::clamp(ui_->ui_center->y, middle() - last, middle());
}

void GameRoomPanel::updateCoin() {
  ui_->ui_bottom->text_coin->text(std::to_string(BagCenter::getIns()->getNum(GAME_COIN)));
}

void GameRoomPanel::step() {
  auto& btns = ui_->ui_center->btns;
  double scrolled = middle() - ui_->ui_center->y;
  double scaleHeight = std::floor(SCALE_HEIGHT + (StageLocator::stageBottom() - StageLocator::buildHeight) / 2);
  for (auto& button : btns) button->setScale(std::clamp(1.13 - std::abs(scrolled - button->y) / scaleHeight, 0.6, 1.0));
  double share = std::clamp(scrolled / btns.back()->y, 0.0, 1.0);
  ui_->mc_bg->y = StageLocator::stageTop() - (ui_->mc_bg->height() - screenHeight()) * share;
}

void GameRoomPanel::gameHandler(int type) {
  if (glide_->dragging()) return;
  glide_->stop();
  MiniGameStartPanel::getIns()->cur = MiniGameVo(type);
  MiniGameStartPanel::getIns()->popInWith(refTo(this));
}

void GameRoomPanel::closeHandler() {
  showOut();
  if (auto prePanel = openPanel()) prePanel->popIn();
}
