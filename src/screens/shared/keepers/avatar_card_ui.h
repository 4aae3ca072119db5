#pragma once
// A keeper's portrait as a child of any skin: Ref<AvatarCardUI> ui_avatarCard.
#include "ui/controls/ui_component.h"

class VuImgContainer;

struct AvatarCardUI : UIComponent {
  Ref<VuImgContainer> container_img;
  FIELDS_IN_CPP

  void onDataByAvatarType(int avatarId);  // one that the table lacks leaves it empty
  void onSkinComplete() override;
};
