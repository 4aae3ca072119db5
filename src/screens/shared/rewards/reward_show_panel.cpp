/*
 * Pages through rewards and uncovers the cells of each page in turn. show() stores the callback,
 * fills the list and calls showPage(), which hides the cells and starts reveal(); reveal()
 * uncovers one cell and schedules itself for the next. closeHandler() does nothing while a reveal
 * is waiting, then turns the page or, on the last one, closes the panel. complete() runs the
 * stored callbacks at the very end, after the level-up check if there is one.
 */
#include "screens/shared/rewards/reward_show_panel.h"

#include "framework/device/mobi_event.h"
#include "framework/drivers/scope.h"
#include "framework/effects/tween_effects.h"
#include "game/centers/goods/reward_center.h"
#include "game/centers/session/master_center.h"
#include "game/model/cp.h"
#include "game/model/game_sound.h"
#include "game/model/img_center.h"
#include "game/model/monster_vo.h"
#include "game/model/reward_result_vo.h"
#include "runtime/display/clip.h"
#include "screens/shared/things/thing_cells.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/controls/vu_data_list.h"
#include "ui/controls/vu_img_container.h"
#include "ui/popups/pop_center.h"
#include "ui/sound/sound_center.h"
#include "ui/texts/figures.h"
#include "ui/texts/lang.h"

namespace {
constexpr int AREA_WIDTH = 490, AREA_HEIGHT = 225, CELLS_A_ROW = 4, CELL = 110, GAP = 17;
constexpr int FLASH_TIME = 130;
constexpr double ABOVE_THE_STARS = 15;

const bool showRewardsHooked =
    showRewards.shownBy([](const RewardList& rewards, bool checkLevelUp, const Callback<>& done) {
      // The hook passes the flag before the callback, while show() takes them the other way round.
      RewardShowPanel::show(rewards, done, checkLevelUp);
    });

class RewardShowListBigItem : public ThingCell {
 public:
  Ref<VuImgContainer> container_img, container_star;
  FIELDS(ThingCell, container_img, container_star)
  void hackUiMap(FieldMap& map) override { map.drop("container_item"); }

  void onSkinComplete() override {
    // This skin has no container_item, so the field is dropped from the map and set here. It must
    // be set before the base method runs, which may use it.
    container_item = container_img;
    ThingCell::onSkinComplete();
    // Kept because onThing() moves the number for eggs, and a cell may show another kind of reward
    // later.
    countY_ = text_num->y;
  }

 private:
  void onThing(const Thing& thing) override {
    bool egg = thing.kind == Thing::EGG;
    if (auto mon = data_.as<MonsterVo>()) container_img->loadNetBitImg(mon->getCurImg());
    container_star->visible = egg || thing.kind == Thing::MONSTER;
    if (container_star->visible) container_star->loadNetBitImg(ImgCenter::getStarImg(thing.rank));
    // Items keep their count in every case. An egg shows it from 2 upwards, other things from 1
    // upwards.
    if (thing.kind != Thing::ITEM && thing.count <= (egg ? 1 : 0)) showCount("");
    // Worked out from the kept position, not from the present y, so repeated eggs don't push the
    // number higher and higher.
    text_num->y = countY_ - (egg ? ABOVE_THE_STARS : 0);
    tip(thing.kind == Thing::EQUIP ? thing.des : thing.name);
  }
  void tapped() override {}
  bool lightsWhole() const override { return true; }
  double countY_ = 0;
};
}  // namespace

struct RewardShowPanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuDataList> list_rewards;
  Ref<TextField> text_page;
  Ref<Node> mc_board;
  Ref<Clip> mc_title;
  FIELDS(UIComponent, list_rewards, text_page, mc_board, mc_title)
};

void RewardShowPanel::show(const RewardList& rewards, const Callback<>& onComplete, bool checkLevelUp,
                           const std::string& title) {
  auto panel = getIns();
  // The callback in place moves to the earlier ones, even if it is empty. After show(A) and
  // show(B), earlier_ holds an empty callback and A, and onComplete is B, so complete() calls A
  // before B.
  panel->earlier_.push_back(std::exchange(panel->onComplete, onComplete));
  panel->checkLevelUp_ |= checkLevelUp;
  panel->ui_->mc_title->caption(title.empty() ? lang("都在这儿啦") : title);
  panel->ui_->list_rewards->setDatas(listOf(rewards));
  panel->showing() ? PopCenter::getIns()->raise(panel) : panel->popIn();  // another screen may cover the open panel
  panel->showPage(1);
}

void RewardShowPanel::showByVo(const RewardResultVo& reward, const Callback<>& onComplete, bool checkLevelUp) {
  show(reward.getRewardShowArray(), onComplete, checkLevelUp);
}

void RewardShowPanel::created() {
  TRELPopPanel::created();
  addChild(ui_ = make<RewardShowPanelUI>("ui.RewardShowPanelUI"));
  ui_->list_rewards->itemClass<RewardShowListBigItem>();
  ui_->mc_board->blend(Blend::LIGHTEN);
  addEventListener(MobiEvent::CLICK(), on<&RewardShowPanel::tapped>(this));
}

void RewardShowPanel::init() { asPopup(); }

void RewardShowPanel::showPage(int page) {
  auto& list = *ui_->list_rewards;
  ui_->mc_board->alpha = 1;
  tween(ui_->mc_board, 2, {To::alpha(0)});
  list.turnPage(page);
  list.autoCenterItems(AREA_WIDTH, AREA_HEIGHT, CELLS_A_ROW, CELL, CELL, GAP);
  ui_->text_page->visible = list.totalPages() > 1;
  ui_->text_page->text(fraction(page, list.totalPages()));
  for (auto& cell : list.itemArray()) cell->visible = false;
  // show() can restart the panel in the middle of a page. Without this stop, the old chain of
  // reveals would go on beside the new one.
  scope().stop(on<&RewardShowPanel::reveal>(this));
  reveal(0);
}

void RewardShowPanel::reveal(size_t cell) {
  auto& list = *ui_->list_rewards;
  // A page may have more cells than rewards: with 8 cells and 3 rewards the chain ends when `cell`
  // is 3. Nothing is scheduled then, which lets closeHandler() act.
  if (cell >= std::min(list.itemArray().size(), list.curDataArray.list().size())) return;
  auto& item = list.itemArray()[cell];
  item->visible = true;
  make<FlashEffect>(FLASH_TIME, CP::qualityUint(describe(item->data()).rank))->startEffect(item);
  SoundCenter::getIns()->play(GameSound::effect_itemGet);
  scope().after(FLASH_TIME, on<&RewardShowPanel::reveal>(this, cell + 1));
}

// A tap on a cell doesn't close the panel: it shows the cell's tip.
void RewardShowPanel::tapped(Event& tap) {
  if (!ui_->list_rewards->contains(tap.targetAs<Node>().get())) closeHandler();
}

void RewardShowPanel::closeHandler() {
  auto& list = *ui_->list_rewards;
  // Taps have no effect until the chain has ended. The last reward also schedules a call, so the
  // wait lasts one FLASH_TIME beyond it.
  if (scope().waitsFor(on<&RewardShowPanel::reveal>(this))) return;
  if (list.page() < list.totalPages()) return showPage(list.page() + 1);
  // Made before the panel is removed, since the level-up check may call it only after the panel
  // has gone.
  Callback<> goOn = on<&RewardShowPanel::complete>(this).kept();
  showOutAndRemove();
  checkLevelUp_ ? MasterCenter::getIns()->autoCheckLevelUp(true, goOn) : goOn();
}

void RewardShowPanel::complete() {
  // The list is emptied first, so a callback that calls show() doesn't change the list that this
  // loop walks through.
  for (auto& done : std::exchange(earlier_, {})) done();
  // Cleared before the call, so that a callback set by a new show() inside it isn't lost.
  std::exchange(onComplete, {})();
}
