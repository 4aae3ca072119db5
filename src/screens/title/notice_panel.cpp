/*
 * Shows the notice and decides whether the player may close it. The notice comes from
 * AccountCenter or, if none is stored there, from the server, and passes through apply() both
 * times. closeHandler() then checks the agreement first and the notice's own block second, and
 * closes the panel only if neither objects.
 */
#include "screens/title/notice_panel.h"

#include "framework/drivers/scope.h"
#include "game/centers/session/account_center.h"
#include "game/net/net_system.h"
#include "runtime/text/text_field.h"
#include "ui/controls/text_scroller.h"
#include "ui/popups/alert.h"
#include "ui/resources/rm.h"
#include "ui/texts/lang.h"

FIELDS_OF(NoticePanelUI, UIComponent, btn_close, btn_rule, btn_readRule, text_content, container_img)

static constexpr auto WELCOME = "data/img/event/event_welcom.png";

void NoticePanel::created() {
  TitlePopup::created();
  addSkin(ui);
  scroller_ = make<TextScroller>(ui->text_content);
  ui->text_content->htmlText("<center>Loading...</center>");
  ui->container_img->cryptoMode = false;
  ui->btn_rule->selected(true);
  ui->btn_rule->onClick(on<&VuButton::switchSelectStatus>(ui->btn_rule.get()));
  ui->btn_readRule->onClick(on<&NoticePanel::showRule>(this));
}

void NoticePanel::init() {
  dim();
  closeOnBack();
  // ServerSelectPanel stores the notice before it opens this panel, which saves a second request.
  auto known = AccountCenter::getIns()->noticeData;
  if (known.none())
    fetch();
  else
    apply(known);
}

void NoticePanel::fetch() { NetSystem::getIns()->getNotice(on<&NoticePanel::apply>(this)); }

void NoticePanel::apply(const Value& notice) {
  // Keeps one copy for later panels and one for closeHandler(), which reads the block from it.
  AccountCenter::getIns()->noticeData = notice_ = notice;
  ui->visible = notice["open"].flag();
  if (!ui->visible) {
    // Ticks the box, because closeHandler() would otherwise ask for the agreement to a notice that
    // nobody sees.
    ui->btn_rule->selected(true);
    return scope().after(0, on<&NoticePanel::closeHandler>(this));  // waits until the panel is on the popup stack
  }
  auto picture = notice["img"].text();
  ui->container_img->loadNetBitImg(picture.empty() ? WELCOME : picture, true, true, 0);
  ui->text_content->htmlText(lang(notice["text"].text()));
}

void NoticePanel::showRule() {
  // The rules replace the notice in the same field, so the scroll position of the longer or
  // shorter old text has to be reset.
  ui->text_content->text(lang(RM::TXT->getTxt("rule")));
  ui->text_content->scrollLine(1);
}

void NoticePanel::closeHandler() {
  if (!ui->btn_rule->selected()) {
    Alert::yes(lang("提示"), lang("同意 游戏许可及服务协议 后可进入游戏。"));
  } else if (notice_["close"].flag()) {
    // The new request starts once the message is confirmed. Its reply replaces `notice_`, so the
    // next attempt to close is judged by the new flags.
    Alert::yes(lang("提示"), lang(notice_["closeMsg"].text()), on<&NoticePanel::fetch>(this));
  } else {
    showOut();
  }
}
