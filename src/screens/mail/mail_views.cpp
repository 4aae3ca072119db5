/*
 * Turns a MailVo into what the player sees, as a line of the list or as the open letter. Both
 * views take the date and the state icon from the same helpers, so they agree about a letter. A
 * line only reports taps to its parents, while the open letter sends the claim for its gift
 * itself.
 */
#include "screens/mail/mail_views.h"

#include "framework/vu_event.h"
#include "game/centers/session/mail_center.h"
#include "game/model/mail_vo.h"
#include "screens/shared/rewards/reward_ui.h"
#include "ui/controls/text_scroller.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/controls/vu_img_container.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

FIELDS_OF(MailSliderListItem, VuSliderListItem, text_title, text_date, text_leftDay, btn_body, container_img)
FIELDS_OF(MailViewUI, UIComponent, text_title, text_date, text_content, container_img, ui_reward, mc_get, btn_get,
          btn_close)

namespace {
// The name combines two states. A read letter that still holds a gift gives mail_icon_read_2.png,
// a new one without a gift gives mail_icon_new_1.png.
std::string stateIcon(const MailVo& mail) {
  return std::string("data/img/common/mail_icon_") + (mail.read ? "read" : "new") + (mail.holdsGift() ? "_2" : "_1") +
         ".png";
}

std::string dateText(const MailVo& mail) { return Paster::timestampFormat(mail.date, "MM-dd hh:mm"); }
}  // namespace

void MailSliderListItem::onSkinComplete() {
  text_title->scaleMode = true;
  container_img->tappable(false);
  btn_select->onClick(on<&MailSliderListItem::sendAutoSelectEvent>(this));
  btn_body->onClick(on<&MailSliderListItem::open>(this));
}

void MailSliderListItem::onData(const Value& row) {
  auto mail = row.as<MailVo>();
  text_title->text(lang(mail->title));
  text_date->text(dateText(*mail));
  text_leftDay->text(lang("剩余 {0} 天", mail->overday()));
  container_img->loadNetBitImg(stateIcon(*mail));
}

// A line that is already selected isn't selected again before the letter is sent to the parents.
void MailSliderListItem::open() {
  if (!selected()) sendSelect();
  dispatchEvent(VuEvent(VIEW, data_, true));
}

void MailViewUI::onSkinComplete() {
  text_title->scaleMode = true;
  scroller_ = make<TextScroller>(text_content);
  btn_get->onClick(on<&MailViewUI::claim>(this));
}

void MailViewUI::setMail(const Ref<MailVo>& mail) {
  curMail_ = mail;
  text_title->text(lang(mail->title));
  text_date->text(dateText(*mail));
  text_content->htmlText(lang(mail->content));
  // The same text field serves one letter after another, so it is set back to its first line each
  // time.
  text_content->scrollLine(1);
  ui_reward->visible = mail->hasReward();
  if (mail->hasReward()) ui_reward->ondata(*mail->rewardVo());
  mc_get->visible = mail->hasReward() && mail->getReward;
  container_img->loadNetBitImg(stateIcon(*mail));
  showButton();
}

// Called for a new letter and after either reply to a claim. It reads curMail_ at that moment, so
// the button fits the letter that is open then.
void MailViewUI::showButton() {
  btn_get->visible = curMail_->holdsGift();
  btn_get->enabled(true);
}

// The button is disabled until the reply, so a second tap can't send another claim. A refusal
// enables it again if the gift is still there.
void MailViewUI::claim() {
  btn_get->enabled(false);
  MailCenter::getIns()->getMailReward(curMail_, on<&MailViewUI::showButton>(this), on<&MailViewUI::showButton>(this));
}
