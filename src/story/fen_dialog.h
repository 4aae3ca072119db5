#pragma once
// The dialogue box of a story: a name plate, and a text field that shows a speech letter by letter. Speeches may
// contain tags in square brackets:
//   [show]Hello,[wait=300] [color=f2683c]{gn.myName}[colorEnd]![l][cm]
// Sends "complete" at the end of each speech.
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

  void runPara(const Value& para);  // `para` has "charaName", "nameSide" and "text"
  void run(const std::string& text);
  void ask(const Value::List& options, const Callback<>& onComplete);
  void stop();   // ends the speech without "complete"
  void reset();  // hides and empties the box

 protected:
  void created() override;

 private:
  // Adds the whole page to the text field while it is still invisible, so that lines already break in their final
  // places. If the page doesn't fit below the text that was read before, that text is removed.
  void layOut();
  void layOutRest();                    // adds the rest of the page to the text field
  void print(const std::string& text);  // appends to the existing text, in the current format
  void next();
  // Shows a text or executes a tag; returns false if the next piece has to wait.
  bool piece(size_t at);
  bool format(const std::string& name, const std::string& value);  // returns false if this isn't a formatting tag
  bool type(int end);                                              // shows the text up to `end`, letter by letter
  void typeNext();
  void finishTyping();
  void clicked();
  bool fade(double to);
  void faded();
  double opacity() const { return alpha; }
  void opacity(double value);  // also sets the opacity of the backdrop behind the figures

  std::vector<TextFormat> textFormat_;  // a stack; the first entry is the text field's own format
  std::vector<std::string> textExps_;   // the pieces of the speech: texts and tags
  std::vector<int> textEnds_;           // for each piece, the length of the page's text up to its end
  size_t expFlag_ = 0;
  int typesTo_ = 0;
  int dialogTransTime_ = 0;  // ms
  Ref<Tween> fade_;
  double fadesTo_ = 0;
  Ref<Scope> timers_ = make<Scope>();
  Ref<ReaderTap> tap_ = make<ReaderTap>();
};
