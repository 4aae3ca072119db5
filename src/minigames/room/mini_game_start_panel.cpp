/*
 * Takes the player from the price of a round to its result. startHandler checks the coins and
 * leads through pay to play, the end of the game calls gameOverHandler, and answered makes the
 * panel usable again. Taps stay off between a request and its answer. The steps all read cur, so
 * it must not change before the score has been reported.
 */
#include "minigames/room/mini_game_start_panel.h"

#include "game/centers/adventure/mini_game_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/model/item_vo.h"
#include "minigames/brick/brick_data_center.h"
#include "minigames/frame/mini_game_panel.h"
#include "runtime/display/clip.h"
#include "screens/shared/keepers/rank_panel.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/controls/vu_img_container.h"
#include "ui/controls/vu_light_button.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

struct MiniGameStartPanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuLightButton> btn_close, btn_start, btn_rank;
  Ref<VuImgContainer> container_img;
  Ref<Clip> mc_title;
  Ref<VuBitTextField> text_coinNum, text_top;
  FIELDS(UIComponent, btn_close, btn_start, btn_rank, container_img, mc_title, text_coinNum, text_top)
};

void MiniGameStartPanel::created() {
  TRELPopPanel::created();
  addSkin(ui_ = make<MiniGameStartPanelUI>("ui.MiniGameStartPanelUI"));
  ui_->container_img->setSize(427, 266);
  ui_->btn_start->onClick(on<&MiniGameStartPanel::startHandler>(this));
  ui_->btn_rank->onClick(on<&MiniGameStartPanel::rankHandler>(this));
}

void MiniGameStartPanel::init() {
  asPopup();
  ui_->text_coinNum->text("×" + std::to_string(cur.coin()));
  ui_->container_img->loadNetBitImg(cur.gameHaibao(), true, false);
  ui_->mc_title->gotoAndStop(cur.typeId);
  // A starting game hides the panel with its taps still off, so they have to be switched on when
  // it is shown again.
  answered();
}

void MiniGameStartPanel::update() {
  int best = cur.topPoint();
  ui_->text_top->visible = best > 0;
  ui_->text_top->htmlText("<font size='18'>" + lang("个人最佳：") + "</font><font color='#ffff66'>" +
                          std::to_string(best) + "</font>");
}

void MiniGameStartPanel::closeHandler() {
  // Closing is refused while a request is on its way.
  if (ui_->childrenTakeTaps) showOut();
}

void MiniGameStartPanel::rankHandler() {
  RankPanel::getIns()->setRank(cur.rankType(), cur.name());
  RankPanel::getIns()->popIn();
}

void MiniGameStartPanel::startHandler() {
  if (BagCenter::getIns()->getNum(cur.coinType()) < cur.coin())
    return Alert::showMsg(lang("没有足够的【{0}】", ItemVo::getName(cur.coinType())));
  ui_->tappable(false);  // the payment request doesn't block taps, so a second tap would pay twice
  // The brick game loads its data before the payment, so if loading fails, pay isn't reached and
  // the panel is just unlocked.
  if (cur.typeId != MiniGameType::GAME_BRICK) return pay();
  BrickDataCenter::getInstance()->loadAhead(on<&MiniGameStartPanel::pay>(this),
                                            on<&MiniGameStartPanel::answered>(this));
}

void MiniGameStartPanel::pay() {
  MiniGameCenter::getIns()->miniGameStart(cur.typeId, on<&MiniGameStartPanel::play>(this),
                                          on<&MiniGameStartPanel::answered>(this));
}

void MiniGameStartPanel::play() {
  auto game = make<MiniGamePanel>(cur.typeId);
  // Hides the room once the game covers it.
  game->addEventListener(PanelEvent::SHOW_IN_END, on<&MiniGameStartPanel::showRoom>(this, false));
  showOut();
  game->popIn();
  game->gameStart(on<&MiniGameStartPanel::gameOverHandler>(this));
}

void MiniGameStartPanel::gameOverHandler(int point) {
  showRoom(true);
  popIn();
  // Has to follow popIn, because init switches taps on.
  ui_->tappable(false);
  auto answered = on<&MiniGameStartPanel::answered>(this);
  // Both outcomes lead to answered, so a failed report doesn't leave the panel locked.
  MiniGameCenter::getIns()->miniGameOver(cur.typeId, point, answered, answered);
}

void MiniGameStartPanel::answered() {
  ui_->tappable(true);
  update();
}

void MiniGameStartPanel::showRoom(bool shown) {
  // Without an opener there is nothing to hide. If a round is broken off and the room stays
  // hidden, its own init makes it visible again.
  if (auto room = openPanel()) room->visible = shown;
}
