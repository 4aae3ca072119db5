/*
 * Sizes the picture container to its drawn art when the skin is ready, and later loads or clears
 * the portrait in it.
 */
#include "screens/shared/keepers/avatar_card_ui.h"

#include "game/model/avatar_vo.h"
#include "ui/controls/vu_img_container.h"

FIELDS_OF(AvatarCardUI, UIComponent, container_img)

void AvatarCardUI::onSkinComplete() {
  Rect drawn = container_img->skin()->bounds(container_img.get());
  container_img->setSize(drawn.width, drawn.height);
}

void AvatarCardUI::onDataByAvatarType(int avatarId) {
  auto picture = make<AvatarVo>(avatarId)->img();
  picture.empty() ? container_img->reset() : container_img->loadNetBitImg(picture);
}
