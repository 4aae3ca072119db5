#pragma once
// The dialogs behind Alert: a title, a message, and one or two buttons. YesNoPanel and YesPanel are created for every
// message, so several can be open. Of TRELYesNoPanel and TRELYesPanel there is only one object each, which shows one
// message after the other.
#include "ui/controls/vu_light_button.h"
#include "ui/popups/trel_pop_panel.h"

struct DialogTexts {
  std::string title, content;  // the content may contain markup
  std::string yes = "确定", no = "取消";
  bool operator==(const DialogTexts&) const = default;
};

class YesNoPanelUI : public UIComponent {
 public:
  using UIComponent::UIComponent;
  Ref<VuButton> btn_yes, btn_no;
  Ref<VuLightButton> lbtn_yes, lbtn_no;  // if the art has them, they replace btn_yes and btn_no
  Ref<TextField> text_title, text_content;
  FIELDS_IN_CPP
  void onSkinComplete() override;

  void setTexts(const DialogTexts& texts);
  void showButtons(bool on);
};
using TRELYesNoPanelUI = YesNoPanelUI;

class YesNoPanel : public AlphaPopPanel {
 public:
  explicit YesNoPanel(DialogTexts texts = {}, Callback<> onYes = {}, Callback<> onNo = {}, bool showCancel = true,
                      bool callBackFirst = true);
  Ref<YesNoPanelUI> ui;
  void hideButton() { ui->showButtons(false); }
  void showButton() { ui->showButtons(true); }
  void dispose() override;

 protected:
  void created() override;

 private:
  void yes(Event& click);
  void no(Event& click);
  DialogTexts texts_;
  Callback<> onYes_, onNo_;
  bool showCancel_, callBackFirst_, counted_ = false;
  static inline int open_ = 0;
};

class YesPanel : public YesNoPanel {  // one button
 public:
  explicit YesPanel(DialogTexts texts = {}, Callback<> onYes = {}) : YesNoPanel(texts, onYes, {}, false) {}
};

class TRELYesNoPanel : public TRELPopPanel {
 public:
  explicit TRELYesNoPanel(bool showCancel = true) : showCancel_(showCancel) {}
  static auto getInstance() { return Singleton::getInstanceOrCreate<TRELYesNoPanel>(); }
  Ref<YesNoPanelUI> ui;
  // If the dialog is open with another question, the new one waits for its turn.
  void initPara(const DialogTexts& texts, const Callback<>& onYes = {}, const Callback<>& onNo = {},
                bool callBackFirst = true);
  void withdraw(const CallbackName& onYes);  // removes a question that no longer needs an answer
  void hideButton() { ui->showButtons(false); }
  void showButton() { ui->showButtons(true); }
  void init() override { closeOnBack(); }
  void reset() override;

 protected:
  void created() override;
  void closeHandler() override { showCancel_ ? no() : yes(); }

 private:
  void yes();
  void no();
  void answer(Callback<> callback);
  void next();
  struct Question {
    DialogTexts texts;
    Callback<> onYes, onNo;
    bool callBackFirst;
    bool operator==(const Question&) const = default;
  };
  std::deque<Question> questions_;  // questions without an answer; the first one is shown
  bool showCancel_, answering_ = false;
};

class TRELYesPanel : public TRELYesNoPanel {  // one button
 public:
  TRELYesPanel() : TRELYesNoPanel(false) {}
  static auto getInstance() { return Singleton::getInstanceOrCreate<TRELYesPanel>(); }
};
