/*
 * Splits the work between a skin, which only writes given values into its fields, and a panel,
 * which loads the keeper and decides which of the skin's two modes applies.
 */
#pragma once
// Shows the keeper's card, as the last screen before the game. Its button loads the game (see arrival.h).
#include "screens/shared/keepers/avatar_card_ui.h"
#include "screens/title/title_popup.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/controls/vu_light_button.h"

struct MasterInfoVo;

struct CharaDataCardUI : UIComponent {
  Ref<VuBitTextField> text_name, text_level;
  Ref<AvatarCardUI> ui_avatarCard;
  FIELDS_IN_CPP
};

struct LoginCharaPanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuLightButton> btn_login, btn_close, btn_userCenter;
  Ref<VuBitTextField> text_username, text_time;
  // Takes the place of `ui_chara` if the server has no keeper. Both are hidden until the data is
  // there.
  Ref<Node> mc_nodata;
  Ref<CharaDataCardUI> ui_chara;
  FIELDS_IN_CPP

  void onSkinComplete() override;
  // Neither mode hides what the other one shows, so each expects the state that onSkinComplete()
  // has left.
  void modeMaster(const MasterInfoVo& keeper);
  void modeNone();
};

class LoginCharaPanel : public TitlePopup {
 public:
  Ref<LoginCharaPanelUI> ui = make<LoginCharaPanelUI>("ui.LoginPanelUI");
  void init() override;

 private:
  void created() override;
  void closeHandler() override;
  void infoCame(const Value& info);
  void update();
  void start();
  void openUserCenter();
};
