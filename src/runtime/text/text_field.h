#pragma once
// Text with mixed formats: wrapped, aligned, scrolled by lines, typed into. Keeps 2 px from each side of its field.
// All positions count characters. What shows becomes one cached picture, drawn anew only when something changed.
#include <climits>
#include <optional>

#include "runtime/display/node.h"

struct TextFormat {  // what is unset changes nothing
  std::optional<std::string> font = {}, url = {};
  std::optional<std::string> align = {};  // "left", "center", "right": of a whole paragraph
  std::optional<double> size = {}, leading = {}, letterSpacing = {};
  std::optional<uint32_t> colour = {};
  std::optional<bool> bold = {};
  bool operator==(const TextFormat&) const = default;
  TextFormat with(const TextFormat& over) const;  // this, with what the other one sets
};

class TextField : public Node {
 public:
  static constexpr double GUTTER = 2;
  static inline std::string fontFile;  // a setting, read at the first text; empty: the first known place that has one

  TextField();
  ~TextField() override;

  const std::string& text() const { return text_; }  // plain, also after htmlText()
  void text(const std::string& t);
  std::string htmlText() const;
  void htmlText(const std::string& html);  // font color size, b, p align, br, center; unknown tags are dropped
  void append(const std::string& more);    // in the base format
  int length() const { return int(characters_.size()); }
  // So many characters are drawn, and the others keep their place: for a speech that is typed letter by letter.
  int visibleLength = INT_MAX;
  std::string visibleText() const;
  // An unseen character: reading rests there, so what stands before it ends in no lone character on a line either.
  static constexpr char REST = '\x1F';

  // Formats belong to the characters present; text given later takes the base format.
  const TextFormat& baseFormat() const { return base_; }
  void baseFormat(const TextFormat& format);
  TextFormat format(int from = -1, int to = -1) const;  // what all of them share; -1: everything
  void setFormat(const TextFormat& format, int from = -1, int to = -1);
  uint32_t textColour() const { return *base_.colour; }
  void textColour(uint32_t rgb);  // of the base format and of all characters

  double width() const override;  // of the field, whatever its text
  void width(double w) override;
  double height() const override;
  void height(double h) override;
  double textWidth() const;
  double textHeight() const;
  double baseline() const;  // of the first line, below the field's top; art places its texts by it

  struct Line {
    int from, to;  // its characters, without the break behind them
    Rect box;      // in the field's space, before scrolling; as high as its largest character
    double baseline;
  };
  int numLines() const;
  Line line(int index) const;  // from 0
  std::string lineText(int index) const;
  Rect characterBox(int at) const;     // as `line`; the place behind the text for its length
  int characterAt(Point local) const;  // the nearest position between two characters of what is shown

  enum class AutoSize { NONE, LEFT };
  AutoSize autoSize() const { return autoSize_; }
  void autoSize(AutoSize mode);
  void manyLines(bool on);  // whether Enter breaks a line; breaks in given texts always show
  void wraps(bool on);
  void fits(bool on);      // whether a text that is too long for the field gets smaller
  bool smaller() const;    // it had to
  int scrollLine() const;  // the first line shown, from 1
  void scrollLine(int line);
  int maxScrollLine() const;

  bool input = false, selectable = false, password = false, wheelScrolls = true;
  int maxLength = 0;    // of what is typed, in characters; 0: any number
  std::string allowed;  // characters that may be typed, ranges such as "0-9"; empty: all
  bool border = false;
  uint32_t borderColour = 0;
  // A dark edge around light letters, under all of them; half of its width shows, as with strokes in art.
  double edgeWidth = 0;
  uint32_t edgeColour = 0x4a2e1a;

  int caret() const { return caret_; }
  void caret(int position) { select(position, position); }
  void select(int from, int to);  // the caret stands at `to`
  int selectionStart() const { return std::min(anchor_, caret_); }
  int selectionEnd() const { return std::max(anchor_, caret_); }

  // What keyboard and pointer do; Input calls them when no listener has cancelled the event. Typing sends "change".
  void type(const std::string& typed);          // in place of the selection
  void compose(const std::string& unfinished);  // what an input method shows at the caret before it types
  bool composing() const { return !composition_.empty(); }
  void erase(bool forward);                      // the selection, or one character
  bool key(int keyCode, bool ctrl, bool shift);  // false: no key for typing
  void press(Point local, bool extend = false);  // sets the caret, or moves the selection's end there
  Rect caretBox() const;                         // in the field; input methods show their candidates there

  void drawContent(DrawList& list, const Pose& pose) override;
  Rect contentBounds(bool strokes) const override;
  bool hitsContent(Point local) const override;
  bool canBeTarget() const override { return true; }

 private:
  struct Run {
    int end;  // behind its last character
    TextFormat format;
  };
  struct Layout;
  struct Picture;
  const Layout& layout() const;
  void changed();
  void replace(int from, int to, const std::u32string& with);  // and the caret stands behind it
  bool typing() const;                                         // it has the focus
  double shift() const;  // how far a line that is longer than the field has moved left, so that the caret shows
  double up() const;     // how far the text has moved up
  void drawText(DrawList& list, const Pose& pose);
  std::string text_;
  std::u32string characters_;
  TextFormat base_;
  std::vector<Run> runs_;
  double width_ = 100, height_ = 100;
  AutoSize autoSize_ = AutoSize::NONE;
  bool manyLines_ = false, wraps_ = false, fits_ = false;
  int scrollLine_ = 1, anchor_ = 0, caret_ = 0;
  std::u32string composition_;
  uint32_t caretMoved_ = 0;  // it shows for a while after every move
  mutable Ref<const Layout> layout_;
  Ref<Picture> picture_;
};
