/*
 * Presents one finished piece of equipment with a short animation and sound. show() stores the
 * equipment, opens the panel and passes on the callback for its closing, and init() then fills the
 * skin from equip_. Nothing is requested from the server here.
 */
#include "screens/workshop/equip_maker_complete_panel.h"

#include "framework/effects/tween_effects.h"
#include "game/model/equip_vo.h"
#include "game/model/game_sound.h"
#include "runtime/text/text_field.h"
#include "screens/shared/things/equip_sheet_ui.h"
#include "screens/shared/when_closed.h"
#include "ui/controls/vu_img_container.h"
#include "ui/controls/vu_light_button.h"
#include "ui/sound/sound_center.h"
#include "ui/texts/paster.h"

struct EquipMakerCompleteUI : EquipSheetUI {
  EquipMakerCompleteUI() : EquipSheetUI("ui.EquipMakerCompleteUI") {}
  Ref<VuLightButton> btn_yes;
  Ref<TextField> text_type, text_quality;
  Ref<VuImgContainer> container_img;
  Ref<Node> mc_title, mc_flash;
  FIELDS(EquipSheetUI, btn_yes, text_type, text_quality, container_img, mc_title, mc_flash)
};

void EquipMakerCompletePanel::show(const Ref<EquipVo>& equip, const Callback<>& closed) {
  auto panel = getIns();
  // Has to be set before popIn(), because init() reads equip_ without a null check.
  panel->equip_ = equip;
  panel->popIn();
  whenClosed(*panel, closed);
}

void EquipMakerCompletePanel::created() {
  TRELPopPanel::created();
  addSkin(ui_ = make<EquipMakerCompleteUI>());
  ui_->btn_yes->sound_click = GameSound::effect_itemGet;
  ui_->btn_yes->onClick(on<&EquipMakerCompletePanel::closeHandler>(this));
}

void EquipMakerCompletePanel::init() {
  constexpr double SECONDS = 1.5, FLASH_FROM = 0.2, TITLE_FROM = 2;
  dim();
  closeOnBack();
  ui_->write(equip_);
  ui_->text_type->text(equip_->typeName());
  auto quality = ItemType::equipQuality(equip_->quality());
  ui_->text_quality->htmlText(Paster::font(quality.name, quality.color));
  ui_->container_img->loadNetBitImg(equip_->imgsrc());

  // The starting values are set first, as each tween runs from the node's current state. In 1.5 s
  // the flash grows from 0.2 to full size while it fades in, and the title shrinks from double
  // size.
  ui_->mc_flash->scaleX = ui_->mc_flash->scaleY = FLASH_FROM;
  ui_->mc_flash->alpha = 0;
  tween(ui_->mc_flash, SECONDS, {To::scaleX(1), To::scaleY(1), To::alpha(1)});
  ui_->mc_title->scaleX = ui_->mc_title->scaleY = TITLE_FROM;
  tween(ui_->mc_title, SECONDS, {To::scaleX(1), To::scaleY(1)}, {.ease = Ease::elasticOut});
  // Tweens count in seconds but FlashEffect in milliseconds, so 1.5 becomes 1500 and both end
  // together.
  make<FlashEffect>(SECONDS * 1000)->startEffect(ui_->container_img);
  SoundCenter::getIns()->play(GameSound::effect_levelUp);
}
