/*
 * Lists the skills that a bond level offers and passes the id of the selected one to the caller.
 * startSelect() fills the list and opens the popup itself, so callers don't call popIn(). A click
 * on an item reaches selectHandler() through the list, which closes the popup and then calls back.
 */
#include "screens/growth/entangle_skill_select_panel.h"

#include "framework/device/mobi_event.h"
#include "game/model/img_center.h"
#include "game/model/monster_vo.h"
#include "game/tables/table.h"
#include "runtime/text/text_field.h"
#include "ui/controls/vu_data_list.h"
#include "ui/controls/vu_img_container.h"
#include "ui/controls/vu_light_button.h"
#include "ui/texts/lang.h"

struct EntangleSkillListItem : VuListItem {
  Ref<VuImgContainer> container_img;
  Ref<TextField> text_name, text_des, text_target;
  FIELDS(VuListItem, container_img, text_name, text_des, text_target)

  void onSkinComplete() override {
    container_img->setSize(70, 70);
    VuLightButton::btnTouchLight().setDisplay(container_img);
    // The whole item reacts to a click, not just the picture that has the touch effect.
    addEventListener(MobiEvent::CLICK(), on<&EntangleSkillListItem::sendSelect>(this));
  }

  void onData(const Value& id) override {
    auto& skill = Table::entangle_info.entangleSkill[id.text()];
    // Any type other than "global" is shown as affecting only the monster itself.
    text_target->text(skill["addType"].text() == "global" ? lang("所有魔物") : lang("自体"));
    text_name->text(skill["name"].text());
    text_des->text(skill["des"].text());
    container_img->loadNetBitImg(ImgCenter::getEntangleSkillIcon(id.text()));
  }
};

struct EntangleSkillSelectPanelUI : UIComponent {
  EntangleSkillSelectPanelUI() : UIComponent("ui.EntangleSkillSelectPanelUI") {}
  Ref<VuLightButton> btn_close;
  Ref<VuDataList> list_list;
  Ref<Node> mc_msg;
  FIELDS(UIComponent, btn_close, list_list, mc_msg)
};

void EntangleSkillSelectPanel::created() {
  TRELPopPanel::created();
  buffMode = false;
  addSkin(ui_ = make<EntangleSkillSelectPanelUI>());
  ui_->list_list->itemClass<EntangleSkillListItem>();
  ui_->list_list->onSelect(on<&EntangleSkillSelectPanel::selectHandler>(this));
}

void EntangleSkillSelectPanel::startSelect(const MonsterVo& mon, int level,
                                           const Callback<const std::string&>& onComplete) {
  onComplete_ = onComplete;
  // The skin is used before popIn(), so created() must already have run. The message is shown only
  // when there is something to choose.
  ui_->mc_msg->visible = bool(onComplete);
  // The level itself is the key here, without the subtraction that the quest list needs: level 2
  // reads entry 2.
  ui_->list_list->setDatas(mon.hasEntangleSkill()[level]);
  popIn();
}

void EntangleSkillSelectPanel::init() {
  dim();
  closeOnBack();
}

void EntangleSkillSelectPanel::selectHandler() {
  // The id is taken before the popup closes, while the list still has its selection.
  auto id = ui_->list_list->curSelectedItemData().text();
  showOut();
  // The member is emptied before the call, so a choice is reported once, and a new startSelect()
  // from within the callback isn't overwritten.
  std::exchange(onComplete_, {})(id);
}
