#pragma once
// The dialogue box: a name plate, and a field into which a line is typed. Tags in square brackets steer it:
//   [show]Hello,[wait=300] [color=f2683c]{gn.myName}[colorEnd]![l][cm]
// Sends "complete" when a line is done.
#include "framework/drivers/scope.h"
#include "runtime/text/text_field.h"
#include "story/fen_option_ui.h"
#include "story/reader_tap.h"
#include "ui/controls/vu_bit_text_field.h"

class Tween;

struct FenNameUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<Node> mc_bg;
  Ref<VuBitTextField> text_name;
  FIELDS_IN_CPP
  void onSkinComplete() override { text_name->scaleMode = true; }
};

class FenDialogUI : public UIComponent {
 public:
  using UIComponent::UIComponent;
  Ref<FenNameUI> ui_name;
  Ref<TextField> text_content;
  Ref<Container> mc_charabg, mc_click;
  Ref<FenOptionUI> ui_option;
  FIELDS_IN_CPP
  void onSkinComplete() override;

  void nameLeft();
  void nameRight();
  void showClick();
  void hideClick();

 private:
  double nameLeft_ = 0, nameRight_ = 0;
};

class FenDialog : public VuSprite {
 public:
  Ref<FenDialogUI> ui = make<FenDialogUI>("ui.FenLoreDialogUI");

  void runPara(const Value& para);  // "charaName", "nameSide" and "text"
  void run(const std::string& text);
  void ask(const Value::List& options, const Callback<>& onComplete);
  void stop();   // no further piece runs
  void reset();  // hidden and empty

 protected:
  void created() override;

 private:
  // The coming page, unseen: so its lines break where they will in the end. What was read gives way if both are too
  // long.
  void layOut();
  void layOutRest();                    // behind what is there
  void print(const std::string& text);  // behind what is there, in the current format
  void next();
  bool piece(size_t at);                                           // false: the next one has to wait
  bool format(const std::string& name, const std::string& value);  // false: no tag of formats
  bool type(int end);                                              // up to there
  void typeNext();
  void finishTyping();
  void clicked();
  bool fade(double to);
  void faded();
  double opacity() const { return alpha; }
  void opacity(double value);  // the backdrop behind the figures goes with it

  std::vector<TextFormat> textFormat_;  // a stack on the field's own
  std::vector<std::string> textExps_;
  std::vector<int> textEnds_;  // where the page's text ends with each of them
  size_t expFlag_ = 0;
  int typesTo_ = 0;
  int dialogTransTime_ = 0;  // ms
  Ref<Tween> fade_;
  double fadesTo_ = 0;
  Ref<Scope> timers_ = make<Scope>();
  Ref<ReaderTap> tap_ = make<ReaderTap>();
};
