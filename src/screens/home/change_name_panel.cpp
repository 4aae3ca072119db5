#include "screens/home/change_name_panel.h"

#include "game/centers/session/master_center.h"
#include "game/model/game_tools.h"
#include "runtime/text/text_field.h"
#include "ui/controls/vu_light_button.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

struct ChangeNamePanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuLightButton> btn_close, btn_yes;
  Ref<TextField> text_name;
  FIELDS(UIComponent, btn_close, btn_yes, text_name)
};

namespace {
constexpr int LONGEST_NAME = 8;
constexpr double ABOVE_THE_KEYBOARD = 200;
}  // namespace

void ChangeNamePanel::created() {
  TRELPopPanel::created();
  buffMode = false;
  wear(ui_ = make<ChangeNamePanelUI>("ui.MonsterNamePanelUI"));
  ui_->y -= ABOVE_THE_KEYBOARD;
  ui_->text_name->maxLength = LONGEST_NAME;
  ui_->text_name->text("");
  ui_->btn_yes->onClick(on<&ChangeNamePanel::confirm>(this));
}

void ChangeNamePanel::init() {
  dim();
  closeOnBack();
}

void ChangeNamePanel::confirm() {
  auto name = ui_->text_name->text();
  if (auto bad = GameTools::checkChar(name)) return Alert::showMsg(lang("包含非法字符【{0}】", Paster::escape(*bad)));
  if (auto bad = GameTools::checkWord(name)) return Alert::showMsg(lang("包含非法词【{0}】", Paster::escape(*bad)));
  if (name.empty()) return Alert::showMsg(lang("角色名不能为空！"));
  MasterCenter::getIns()->changeName(name, on<&ChangeNamePanel::answered>(this));
}

void ChangeNamePanel::answered(bool changed) {
  if (changed) showOut();
}
