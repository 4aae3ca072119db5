#include "screens/monster/monster_name_panel.h"

#include "game/model/game_tools.h"
#include "game/model/monster_vo.h"
#include "game/model/qel_event.h"
#include "game/net/net_monster.h"
#include "runtime/text/text_field.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

FIELDS_OF(MonsterNamePanelUI, UIComponent, btn_close, btn_yes, text_name)

void MonsterNamePanel::created() {
  constexpr int LONGEST = 8;
  constexpr double ABOVE_KEYBOARD = 200;
  TRELPopPanel::created();
  buffMode = false;
  wear(ui_ = make<MonsterNamePanelUI>("ui.MonsterNamePanelUI"));
  ui_->y -= ABOVE_KEYBOARD;
  ui_->text_name->maxLength = LONGEST;
  ui_->btn_yes->onClick(on<&MonsterNamePanel::confirm>(this));
}

void MonsterNamePanel::confirm() {
  auto name = ui_->text_name->text();
  if (auto found = GameTools::checkChar(name))
    return Alert::showMsg(lang("包含非法字符【{0}】", Paster::escape(*found)));
  if (auto found = GameTools::checkWord(name)) return Alert::showMsg(lang("包含非法词【{0}】", *found));
  NetMonster::getIns()->changeName(mon_->id, name, on<&MonsterNamePanel::changed>(this, name).kept());
}

void MonsterNamePanel::changed(const std::string& name) {
  mon_->nicName = name;
  showOut();
  renamed_();
  announce(QELEvent::MONSTER_INFO_CHANGE, mon_);
}
