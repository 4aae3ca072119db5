/*
 * Lists the kinds into which one room can be rebuilt and carries out the player's choice. update()
 * draws the room and its plans, ask() wants a confirmation, rebuild() sends the request, and
 * rebuilt() draws everything again. The cells and the panel share the same RoomVo, and both use
 * byVoucher() to decide how a plan is paid.
 */
#include "screens/rooms/room_edit_panel.h"

#include "framework/effects/tween_effects.h"
#include "game/centers/farm/room_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/centers/session/game.h"
#include "game/centers/session/guide_center.h"
#include "game/model/game_sound.h"
#include "game/model/room_vo.h"
#include "game/rules/places.h"
#include "game/tables/home_rows.h"
#include "game/tables/table.h"
#include "runtime/core/lists.h"
#include "runtime/display/clip.h"
#include "screens/rooms/room_cells.h"
#include "screens/rooms/room_list_panel.h"
#include "screens/shared/things/thing_cells.h"
#include "screens/shared/tutorial/tutorial.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/controls/vu_light_button.h"
#include "ui/controls/vu_slider_list.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

namespace {
constexpr const char* ELEMENTS[] = {"水", "火", "地", "风", "无"};

bool byVoucher(const RoomRow& plan) { return plan.canVoucher && BagCenter::getIns()->checkNeed(plan.voucherNeed); }

std::vector<int> plansFor(int type) {  // the types into which a room of this type can be rebuilt
  std::vector<int> plans;
  // pres names the types that a row can be built from, so the table is searched backwards: for
  // type 2, a row of type 5 with pres [1, 2] yields 5.
  for (auto& [id, row] : Table::room_info)
    if (holds(row.pres.list(), Value(type))) plans.push_back(row.type);
  // The sort value is compared as text, so 10 comes before 2. Equal values keep the order of the
  // table.
  std::ranges::stable_sort(plans, {}, [](int plan) { return std::to_string(Table::room_info[plan].sort); });
  return plans;
}

class RoomEditSliderListItem : public VuSliderListItem {
 public:
  explicit RoomEditSliderListItem(Ref<RoomVo> room)
      : VuSliderListItem("ui.RoomEditSliderListItemUI"), room_(std::move(room)) {}
  Ref<RoomEditListItemLeftUI> ui_left;
  Ref<TextField> text_spaceBefore, text_spaceAfter, text_money, text_ke;
  Ref<VuSliderList> list_need;
  Ref<VuLightButton> btn_edit;
  FIELDS(VuSliderListItem, ui_left, text_spaceBefore, text_spaceAfter, text_money, text_ke, list_need, btn_edit)

  void onSkinComplete() override {
    list_need->setList<ItemSliderListItemCompareMiddle>(6, false, 73, 3, 78);
    list_need->multiSelectedMax = 0;
    btn_edit->onClick(on<&RoomEditSliderListItem::sendSelect>(this));
  }

  void onData(const Value& type) override {
    // A RoomVo with just its type set stands for the finished room, so its picture and capacity
    // come from the same code as for the keeper's rooms.
    auto kind = make<RoomVo>();
    kind->type = type.whole();
    ui_left->data(kind);
    text_spaceBefore->text(std::to_string(room_->maxNum()));
    text_spaceAfter->text(std::to_string(kind->maxNum()));

    auto& plan = kind->table();
    // When the bag covers the voucher's needs, the voucher is used; the list of needs, the prices
    // and the rule for the button all follow this choice.
    bool voucher = byVoucher(plan);
    Rebuild rebuild{*room_, plan, voucher};
    list_need->setDatas(voucher ? plan.voucherNeed : plan.need);
    showPrice(*text_money, rebuild.price().money, Master->money);
    showPrice(*text_ke, rebuild.price().ke, Master->ke);
    btn_edit->visible = !whyNot(rebuild);
  }

 private:
  // A price is dimmed only if the player holds less: 499 held for a price of 500 gives 0.3, and
  // 500 gives 1.
  static void showPrice(TextField& field, int price, int held) {
    field.text(std::to_string(price));
    field.alpha = held < price ? 0.3 : 1;
  }
  Ref<RoomVo> room_;
};
}  // namespace

struct RoomEditPanelUI : UIComponent {
  RoomEditPanelUI() : UIComponent("ui.RoomEditPanelUI") {}
  Ref<RoomListItem> ui_now;
  Ref<VuBitTextField> text_name;
  Ref<TextField> text_id, text_element, text_space;
  Ref<Clip> mc_element;
  Ref<Node> mc_empty;
  Ref<VuSliderList> list_list;
  Ref<VuLightButton> btn_close;
  FIELDS(UIComponent, ui_now, text_name, text_id, text_element, text_space, mc_element, mc_empty, list_list, btn_close)
};

void RoomEditPanel::created() {
  RoomWallPanel::created();
  buffMode = false;
  addFullScreenSkin(ui_ = make<RoomEditPanelUI>());
  ui_->list_list->setList([room = cur] { return make<RoomEditSliderListItem>(room); }, 6, false, 225);
  ui_->list_list->onSelect(on<&RoomEditPanel::ask>(this));
}

void RoomEditPanel::init() {
  RoomWallPanel::init();
  update();
  guide();
}

void RoomEditPanel::update() {
  // The element becomes both an index and a frame number, so it is kept within 1 to 5: 0 shows the
  // first entry and 7 the last.
  int element = std::clamp(cur->element(), 1, int(std::size(ELEMENTS)));
  ui_->ui_now->data(cur);
  ui_->text_name->text(cur->autoName());
  ui_->text_id->text("No." + std::to_string(cur->getPosition()));
  ui_->text_space->text(std::to_string(cur->maxNum()));
  ui_->text_element->text(lang(ELEMENTS[element - 1]));
  ui_->mc_element->gotoAndStop(element);
  auto plans = plansFor(cur->type);
  ui_->mc_empty->visible = plans.empty();
  ui_->list_list->setDatas(listOf(plans));
}

void RoomEditPanel::guide() {
  if (!teaching()) return;
  GuideCenter::getIns()->fin(GSub::BUILD_OVER);
  // The cast holds because the factory in created() makes only this class. guide() must follow
  // update(), which fills the list.
  if (auto& cells = ui_->list_list->items; !cells.empty())
    Tutorial::point(*this, static_cast<RoomEditSliderListItem&>(*cells[0]).btn_edit, "", true);
}

void RoomEditPanel::ask() {
  // The type is read now and bound to the callback, so that a later change of selection cannot
  // alter what was confirmed.
  int type = ui_->list_list->curSelectedItemData().whole();
  Alert::yesno(lang("改造牧场"), lang("确认要将当前牧场改造为【{0}】？", Table::room_info[type].name),
               on<&RoomEditPanel::rebuild>(this, type));
}

void RoomEditPanel::rebuild(int type) {
  // The voucher is checked again here, because the bag may have changed while the question was
  // open.
  RoomCenter::getIns()->editRoom(cur, type, byVoucher(Table::room_info[type]), on<&RoomEditPanel::rebuilt>(this));
}

void RoomEditPanel::rebuilt() {
  // Everything on the screen depends on cur, so it is drawn again before the voice and the flash.
  update();
  GameSound::playSysVoice("farmReform", true, true);
  make<FlashEffect>(1500)->startEffect(ui_);
}

void RoomEditPanel::closeHandler() {
  showOut();
  RoomListPanel::getIns()->popIn();
}
