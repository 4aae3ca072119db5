/*
 * Checks a typed gift code and hands it to the place that redeems it. The button and the text
 * field's own event both lead to confirm(), which rejects codes that are too short or bound to
 * another channel or platform, then passes the rest to the achievements or the bag. Both of these
 * receive clear() as a callback.
 */
#include "screens/home/gift_code_panel.h"

#include "game/centers/goods/bag_center.h"
#include "game/centers/quests/achi_center.h"
#include "game/model/achi_vo.h"
#include "game/model/qel_center.h"
#include "game/tables/table.h"
#include "runtime/text/text_field.h"
#include "runtime/time/tween.h"
#include "screens/shared/when_entered.h"
#include "ui/controls/vu_light_button.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

struct GiftCodePanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuLightButton> btn_close, btn_yes;
  Ref<TextField> text_code;
  FIELDS(UIComponent, btn_close, btn_yes, text_code)
};

namespace {
constexpr int SHORTEST_CODE = 6;
constexpr double ROOM_FOR_KEYBOARD = 200;

// Returns true if the code is only valid on another channel or platform than `here`. `prefixes` maps the first two
// letters of such codes to their channel or platform.
bool boundElsewhere(const std::string& code, const Value& prefixes, const std::string& here) {
  // Looks up the first two letters. An unlisted pair gives no owner, so the code counts as valid
  // here. If "AB" is listed for channel "x", the code AB1234 is refused on "y" and accepted on
  // "x".
  auto& owner = prefixes[code.substr(0, 2)];
  return !owner.none() && owner.text() != here;
}
}  // namespace

void GiftCodePanel::created() {
  TRELPopPanel::created();
  buffMode = false;
  addSkin(ui_ = make<GiftCodePanelUI>("ui.GiftCodePanelUI"));
  // The reference height for the lift below, read before a tween can move the form.
  restingY_ = ui_->y;
  clear();
  // The target is computed from restingY_ and not from the current height, so repeated focus
  // doesn't lift the form further.
  ui_->text_code->addEventListener(Event::FOCUS_IN,
                                   on(this, [this] { tween(ui_, 0.4, {To::y(restingY_ - ROOM_FOR_KEYBOARD)}); }));
  ui_->btn_yes->onClick(on<&GiftCodePanel::confirm>(this));
  whenEntered(*ui_->text_code, on<&GiftCodePanel::confirm>(this));
}

void GiftCodePanel::init() {
  dim();
  closeOnBack();
}

void GiftCodePanel::confirm() {
  if (ui_->text_code->length() < SHORTEST_CODE) return Alert::showMsg(lang("请输入正确的礼品兑换码格式！"));
  auto typed = ui_->text_code->text(), code = typed;
  // std::toupper is undefined for negative values, so each char is converted to unsigned first.
  for (char& c : code) c = char(std::toupper(static_cast<unsigned char>(c)));
  // The achievement is looked up with the text as typed. The prefix checks and the bag use the
  // upper-case copy.
  auto& achievement = Table::setting.giftcodeinfo[typed];
  if (boundElsewhere(code, Table::setting.giftCodePrefixChannel, QelCenter::channel))
    Alert::yes(lang("提示"), lang("该礼品兑换码不可在当前渠道使用。"));
  else if (boundElsewhere(code, Table::setting.giftCodePrefixPlatform, QelCenter::platform))
    Alert::yes(lang("提示"), lang("该礼品兑换码不可在当前平台使用。"));
  else if (QelCenter::channel == QelCenter::CHANNEL_TELMARK && !achievement.none())
    AchiCenter::getIns()->finishAchi(make<AchiVo>(achievement.whole()), on<&GiftCodePanel::clear>(this));
  else
    BagCenter::getIns()->giftCode(code, on<&GiftCodePanel::clear>(this));
}

void GiftCodePanel::clear() { ui_->text_code->text(""); }
