// Toasts, dialogs, a waiting panel and tips, and a popup with its own class.
#include "framework/drivers/caller.h"
#include "gallery/gallery.h"
#include "gallery/monster_panel.h"
#include "runtime/text/text_field.h"
#include "ui/hints/tip_center.h"
#include "ui/popups/alert.h"
#include "ui/popups/pop_center.h"
#include "ui/popups/trel_waiting_panel.h"
#include "ui/texts/lang.h"

namespace {
class MessagesUI : public UIComponent {
 public:
  MessagesUI() : UIComponent("gallery.MessagesUI") {}
  Ref<MonsterView> ui_monster;
  Ref<TextField> text_said;
  Ref<VuLightButton> btn_toast, btn_toasts, btn_yes, btn_yesno, btn_stack, btn_wait, btn_card, btn_leave;
  FIELDS(UIComponent, ui_monster, text_said, btn_toast, btn_toasts, btn_yes, btn_yesno, btn_stack, btn_wait, btn_card,
         btn_leave)

  void onSkinComplete() override {
    ui_monster->show("Ember");
    btn_toast->onClick(on<&MessagesUI::toast>(this));
    btn_toasts->onClick(on<&MessagesUI::toasts>(this));
    btn_yes->onClick(on<&MessagesUI::tell>(this));
    btn_yesno->onClick(on<&MessagesUI::ask>(this));
    btn_stack->onClick(on<&MessagesUI::askThrice>(this));
    btn_wait->onClick(on<&MessagesUI::wait>(this));
    btn_card->onClick(on<&MessagesUI::card>(this));
    btn_leave->onClick(on<&MessagesUI::leave>(this));
    const char* tips[] = {"<b>金币</b><br/>买果子、盖房子都用它", "<b>氪金</b><br/>很少见，留着慢慢用",
                          "<b>体力</b><br/>出战一次用 6 点，<font color='#5fb23a'>每 5 分钟长 1 点</font>",
                          "<b>经验</b><br/>攒满就升一级"};
    auto icons = bindNumbered<VuLightButton>("btn_tip");
    // The loop runs over the buttons found in the art, so `tips` needs a text for each of them. A
    // button added to the art needs a new entry here.
    for (size_t i = 0; i < icons.size(); ++i)
      TipCenter::registTextTip(icons[i], lang(tips[i]), TipDirectionType::MOBI_UP);
  }

 private:
  // Translates the text itself, so the callbacks below bind it untranslated.
  void say(const std::string& text) { text_said->text(lang(text)); }
  void toast() { Alert::showMsg(lang("今天的草地<font color='#ffd866'>好软</font>！")); }
  void toasts() {
    // All five are sent in one go, to show how toasts behave when they come together.
    for (auto text : {"果子熟了", "金币 +120", "体力 +6", "有一封新信", "精灵蛋动了一下"}) Alert::showMsg(lang(text));
  }
  void tell() {
    // The text is bound to the callback now and appears on the page only when the dialog is
    // confirmed.
    Alert::yes(lang("好消息"), lang("池塘边的果树<b>结果子</b>了！<br/>快去看看吧。"),
               on<&MessagesUI::say>(this, std::string("这就去！")));
  }
  void ask() {
    // The first callback and label belong to yes, the second ones to no.
    Alert::yesno(lang("出发吗"), lang("去森林要走 <font color='#df4b43'>12 分钟</font>，<br/>现在出发吗？"),
                 on<&MessagesUI::say>(this, std::string("出发！")),
                 on<&MessagesUI::say>(this, std::string("那就再睡一会儿。")), "出发", "等等");
  }
  void askThrice() {  // each question in its own dialog
    // The mode is shared by all alerts, so it is switched off just for this loop and on again
    // after it. The later alerts of the page would otherwise open in the wrong mode.
    Alert::TRELMode = false;
    // Runs from the third question to the first, because the dialog opened last lies on top and is
    // answered first.
    for (auto text : {"第三遍：真的吗？", "第二遍：真的吗？", "第一遍：真的吗？"})
      Alert::yesno(lang("再问一遍"), lang(text), on<&MessagesUI::say>(this, std::string("你真有耐心。")));
    Alert::TRELMode = true;
  }
  void wait() {
    auto panel = TRELWaitingPanel::getIns()->setPanel(lang("正在孵蛋..."), lang("轻一点，别吵醒它"), true);
    PopCenter::POP(panel);
    // The panel is shared and may still show the full bar of an earlier run, so it starts again
    // from 0.
    panel->ui->bar_bar->value(0);
    // The calls come after 500, 1,000, 1,500 and 2,000 milliseconds and set the bar to 25, 50, 75
    // and 100. The fourth also closes the panel.
    for (int step = 1; step <= 4; ++step) Caller::delayCall(on<&MessagesUI::hatch>(this, step), 500 * step);
  }
  void hatch(int step) {
    auto panel = TRELWaitingPanel::getIns();
    panel->ui->bar_bar->setValue(step * 25, 100);
    if (step == 4) panel->showOut();
  }
  // The panel is one shared instance, so it opens with the monster that was shown last.
  void card() { MonsterPanel::getIns()->popIn(); }
  void leave() {
    // Only the first button has an answer. The empty callback means that staying says nothing.
    Alert::yesno(lang("放生"), lang("它会很想你的。<br/><font color='#df4b43'>放生后找不回来。</font>"),
                 on<&MessagesUI::say>(this, std::string("呜……其实我舍不得走。")), {}, "放生", "留下");
  }
};
}  // namespace

Ref<UIComponent> makeMessagesPage() { return make<MessagesUI>(); }
