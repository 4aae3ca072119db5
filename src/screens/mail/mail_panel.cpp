/*
 * Shows either the list of letters or one open letter, and keeps both in step with
 * Master->mailBox. updateMsgs() is the centre of it: mail events, a change of day, a closed letter
 * and a finished deletion all lead there. A tapped line sends VIEW up to the list, and view() then
 * opens the letter that the event carries. Deleting works on the list's selection and goes through
 * a question first.
 */
#include "screens/mail/mail_panel.h"

#include "game/centers/session/game.h"
#include "game/centers/session/mail_center.h"
#include "game/model/mail_vo.h"
#include "game/model/qel_event.h"
#include "runtime/core/lists.h"
#include "runtime/text/text_field.h"
#include "screens/mail/mail_views.h"
#include "screens/shared/menu/main_menu.h"
#include "ui/controls/vu_slider_list.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

struct MailPanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuLightButton> btn_close, btn_del, btn_selectAll;
  Ref<VuSliderList> list_msg;
  Ref<TextField> text_count;
  Ref<MailViewUI> ui_view;
  FIELDS(UIComponent, btn_close, btn_del, btn_selectAll, list_msg, text_count, ui_view)
};

namespace {
constexpr int LETTERS_A_PAGE = 12, MOST_SELECTED = 500;
constexpr double LETTER_SPACE = 90;

// Returns ids instead of records, because ids are still valid after a poll has replaced the
// records.
std::vector<int> selectedIds(const VuSliderList& list) {
  return each(list.curItemDatasSelected, [](const Value& row) { return row.as<MailVo>()->id; });
}
}  // namespace

void MailPanel::created() {
  TRELPopPanel::created();
  buffMode = false;
  addSkin(ui_ = make<MailPanelUI>("ui.MsgPanelUI"));
  ui_->list_msg->setList<MailSliderListItem>(LETTERS_A_PAGE, false, LETTER_SPACE);
  ui_->list_msg->multiSelectedMax = MOST_SELECTED;
  ui_->list_msg->addEventListener(MailSliderListItem::VIEW, on<&MailPanel::view>(this));
  ui_->btn_selectAll->onClick(on<&VuSliderList::selectAll>(ui_->list_msg.get()));
  ui_->btn_del->onClick(on<&MailPanel::askToDelete>(this));
  ui_->ui_view->btn_close->onClick(on<&MailPanel::closeLetter>(this));
}

// closeLetter() comes first because it also fills the list through updateMsgs(). The change of day
// matters because the lines show how many days a letter has left.
void MailPanel::init() {
  closeLetter();
  dim(0);
  closeOnBack();
  closeOnTapOutside();
  whileShown(QELEvent::MAIL_UPDATE, on<&MailPanel::updateMsgs>(this));
  whileShown(QELEvent::DAY_CHANGE, on<&MailPanel::updateMsgs>(this));
}

// Each poll creates new records for the same letters, so the selection is kept by their ids.
void MailPanel::updateMsgs() {
  // The ids must be read before refresh() gets the new rows. A letter that has disappeared is
  // dropped from the selection: if 3, 7 and 9 were selected and 7 is gone, only 3 and 9 are
  // selected again. The sort changes the mailbox itself, and letters with equal dates keep their
  // order.
  auto& list = *ui_->list_msg;
  auto& mails = Master->mailBox->mails;
  auto selected = selectedIds(list);
  std::ranges::stable_sort(mails, std::greater(), &MailVo::date);
  list.refresh(listOf(mails), true);
  for (int id : selected)
    if (auto mail = Master->mailBox->getMailById(id)) list.selectByData(mail);
  ui_->text_count->text(lang("邮件数：") + std::to_string(mails.size()));
  MainMenu::getIns()->ui->ui_top->updateMail();
}

void MailPanel::view(VuEvent& event) {
  auto mail = event.data.as<MailVo>();
  // The exchange marks the letter as read and reports it to the server only the first time. It
  // runs before setMail(), whose icon depends on the flag.
  if (!std::exchange(mail->read, true)) MailCenter::getIns()->readMail(mail->id);
  ui_->ui_view->setMail(mail);
  showLetter(true);
  MainMenu::getIns()->ui->ui_top->updateMail();
}

void MailPanel::showLetter(bool open) {
  ui_->ui_view->visible = open;
  ui_->list_msg->visible = ui_->btn_selectAll->visible = ui_->btn_del->visible = ui_->text_count->visible = !open;
}

// The list is refreshed on the way back, so that its icons show what was read or claimed in the
// letter.
void MailPanel::closeLetter() {
  showLetter(false);
  updateMsgs();
}

void MailPanel::closeHandler() { ui_->ui_view->visible ? closeLetter() : showOut(); }

void MailPanel::askToDelete() {
  if (int count = ui_->list_msg->curSelectedNum())
    Alert::yesno(lang("删除消息"), lang("确定删除选择的 {0} 条消息？", count), on<&MailPanel::deleteSelected>(this));
}

// Gifts are checked after the player has agreed, on the selection as it is then. One unclaimed
// gift stops the whole deletion: of ten selected letters with one gift, none is removed.
void MailPanel::deleteSelected() {
  auto& list = *ui_->list_msg;
  if (std::ranges::any_of(list.curItemDatasSelected, [](const Value& row) { return row.as<MailVo>()->holdsGift(); }))
    Alert::yes(lang("删除失败"), lang("选择的邮件中有尚未领取的奖励！"));
  else
    MailCenter::getIns()->removeMails(selectedIds(list), on<&MailPanel::updateMsgs>(this));
}
