#pragma once
// A keeper's portrait, for use in any skin: Ref<AvatarCardUI> ui_avatarCard.
#include "ui/controls/ui_component.h"

class VuImgContainer;

struct AvatarCardUI : UIComponent {
  Ref<VuImgContainer> container_img;
  FIELDS_IN_CPP

  void onDataByAvatarType(int avatarId);  // an unknown id leaves the card empty
  void onSkinComplete() override;
};
