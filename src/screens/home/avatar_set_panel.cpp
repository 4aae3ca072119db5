/*
 * Shows the keeper's current portrait beside a grid of those available and saves a new choice.
 * init() draws the card at once and asks MasterCenter for the list; success and failure both lead
 * to fill(). save() sends the selected portrait, and saved() redraws the places that show it.
 * Master->avatar is the reference throughout, for the first selection, the comparison and the
 * redraw.
 */
#include "screens/home/avatar_set_panel.h"

#include "framework/device/mobi_event.h"
#include "game/centers/session/master_center.h"
#include "game/model/avatar_vo.h"
#include "game/model/game_sound.h"
#include "screens/shared/keepers/avatar_card_ui.h"
#include "screens/shared/menu/main_menu.h"
#include "ui/controls/vu_img_container.h"
#include "ui/controls/vu_slider_list.h"
#include "ui/popups/alert.h"
#include "ui/sound/sound_center.h"
#include "ui/texts/lang.h"

struct AvatarSetPanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuLightButton> btn_close, btn_save;
  Ref<VuSliderList> list_avatar;
  Ref<AvatarCardUI> ui_avatarCard;
  FIELDS(UIComponent, btn_close, btn_save, list_avatar, ui_avatarCard)
};

namespace {
constexpr int PORTRAITS_A_ROW = 5;
constexpr double SPACE = 120;

class AvatarSliderListItem : public VuSliderListItem {
 public:
  AvatarSliderListItem() : VuSliderListItem("ui.AvatarSliderListItemUI") {}
  Ref<VuImgContainer> container_img;
  FIELDS(VuSliderListItem, container_img)

  void onSkinComplete() override { addEventListener(MobiEvent::CLICK(), on<&AvatarSliderListItem::tapped>(this)); }
  void onData(const Value& portrait) override { container_img->loadNetBitImg(portrait.as<AvatarVo>()->img()); }

 private:
  void tapped() {
    SoundCenter::getIns()->play(GameSound::effect_click2);
    sendSelect();
  }
};
}  // namespace

void AvatarSetPanel::created() {
  TRELPopPanel::created();
  buffMode = false;
  addSkin(ui_ = make<AvatarSetPanelUI>("ui.AvatarSetPanelUI"));
  // 2 * 5 = 10 items make two rows of five, with the same spacing in both directions.
  ui_->list_avatar->setList<AvatarSliderListItem>(2 * PORTRAITS_A_ROW, false, SPACE, PORTRAITS_A_ROW, SPACE);
  ui_->btn_save->onClick(on<&AvatarSetPanel::save>(this));
}

void AvatarSetPanel::init() {
  closeOnBack();
  closeOnTapOutside();
  ui_->ui_avatarCard->onDataByAvatarType(Master->avatar);
  // If the server's list can't be loaded, the player can still choose the portraits that needn't be unlocked.
  MasterCenter::getIns()->getAvatar(on<&AvatarSetPanel::fill>(this), on<&AvatarSetPanel::fill>(this));
}

// Selects the portrait in use, so the grid opens on it. Saving without another choice then ends in
// the message in save().
void AvatarSetPanel::fill() {
  auto portraits = MasterCenter::getIns()->getUseableAvatar();
  ui_->list_avatar->setDatas(listOf(portraits));
  for (auto& portrait : portraits)
    if (portrait->avatarId == Master->avatar) ui_->list_avatar->selectByData(portrait);
}

void AvatarSetPanel::save() {
  auto chosen = ui_->list_avatar->curSelectedItemData().as<AvatarVo>();
  // Nothing is selected until fill() has run, or if the portrait in use isn't in the list.
  if (!chosen) return;
  if (chosen->avatarId == Master->avatar) return Alert::showMsg(lang("所选头像已经是当前头像了！"));
  MasterCenter::getIns()->setAvatar(chosen->avatarId, on<&AvatarSetPanel::saved>(this));
}

void AvatarSetPanel::saved() {
  Alert::yes(lang("更换头像"), lang("新的头像已保存！"));
  // Reads Master->avatar again rather than the selection. The main menu has a portrait of its own,
  // which must be told separately.
  ui_->ui_avatarCard->onDataByAvatarType(Master->avatar);
  MainMenu::getIns()->ui->ui_top->updateAvatar();
}
