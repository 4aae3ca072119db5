#pragma once
// Text with mixed formats. It can be wrapped, aligned, scrolled by lines and typed into. The text keeps a distance of 2
// px (GUTTER) from all sides of its field. All positions count characters. The visible text is cached as one picture,
// which is drawn again only after a change.
#include <climits>
#include <optional>

#include "runtime/display/node.h"

struct TextFormat {  // parts that aren't set change nothing
  std::optional<std::string> font = {}, url = {};
  std::optional<std::string> align = {};  // "left", "center" or "right"; applies to a whole paragraph
  std::optional<double> size = {}, leading = {}, letterSpacing = {};
  std::optional<uint32_t> colour = {};
  std::optional<bool> bold = {};
  bool operator==(const TextFormat&) const = default;
  TextFormat with(const TextFormat& over) const;  // this format, with all parts that `over` sets
};

class TextField : public Node {
 public:
  static constexpr double GUTTER = 2;
  // Path of the font, read when the first text is laid out. Empty: uses the first font found in the usual places.
  static inline std::string fontFile;

  TextField();
  ~TextField() override;

  const std::string& text() const { return text_; }  // plain text, also after htmlText()
  void text(const std::string& t);
  std::string htmlText() const;
  void htmlText(const std::string& html);  // supports font color size, b, p align, br, center; ignores other tags
  void append(const std::string& more);    // adds text at the end, in the base format
  int length() const { return int(characters_.size()); }
  // The number of characters that are drawn. The others keep their place. Used for speech that appears letter by
  // letter.
  int visibleLength = INT_MAX;
  std::string visibleText() const;
  // An invisible character that marks a pause in speech. Lines are wrapped as if a paragraph ended there, so that no
  // single character is left alone on the line before it.
  static constexpr char REST = '\x1F';

  // Formats apply to the existing characters. Text that is set later gets the base format.
  const TextFormat& baseFormat() const { return base_; }
  void baseFormat(const TextFormat& format);
  // Returns the parts of the format that all these characters have in common. -1: from the start, or to the end.
  TextFormat format(int from = -1, int to = -1) const;
  void setFormat(const TextFormat& format, int from = -1, int to = -1);
  uint32_t textColour() const { return *base_.colour; }
  void textColour(uint32_t rgb);  // sets the colour of the base format and of all characters

  double width() const override;  // width of the field, not of its text
  void width(double w) override;
  double height() const override;
  void height(double h) override;
  double textWidth() const;
  double textHeight() const;
  // Distance of the first line's baseline from the top of the field; used to position the texts of art.
  double baseline() const;

  struct Line {
    int from, to;  // positions of the line's first character and after its last one, without the line break
    Rect box;      // area of the line in the unscrolled field; as high as its largest character
    double baseline;
  };
  int numLines() const;
  Line line(int index) const;  // `index` counts from 0
  std::string lineText(int index) const;
  // Area of a character in the unscrolled field; for length(), the place after the text.
  Rect characterBox(int at) const;
  int characterAt(Point local) const;  // the position between two characters that is nearest to the point

  enum class AutoSize { NONE, LEFT };
  AutoSize autoSize() const { return autoSize_; }
  void autoSize(AutoSize mode);
  void manyLines(bool on);  // on: Enter inserts a line break; breaks in texts set by code are always shown
  void wraps(bool on);
  void fits(bool on);      // on: text that is too long for the field is drawn smaller
  bool smaller() const;    // true if the text had to be drawn smaller
  int scrollLine() const;  // the first visible line, from 1
  void scrollLine(int line);
  int maxScrollLine() const;

  bool input = false, selectable = false, password = false, wheelScrolls = true;
  int maxLength = 0;    // limit for typed text, in characters; 0: none
  std::string allowed;  // characters that may be typed, with ranges such as "0-9"; empty: all
  bool border = false;
  uint32_t borderColour = 0;
  // A dark edge around light letters. It is drawn below all letters, so half of its width is visible, as with strokes
  // in art.
  double edgeWidth = 0;
  uint32_t edgeColour = 0x4a2e1a;

  int caret() const { return caret_; }
  void caret(int position) { select(position, position); }
  void select(int from, int to);  // places the caret at `to`
  int selectionStart() const { return std::min(anchor_, caret_); }
  int selectionEnd() const { return std::max(anchor_, caret_); }

  // Editing by keyboard and pointer. Input calls these if no listener has cancelled the event. Typing sends "change".
  void type(const std::string& typed);          // replaces the selection
  void compose(const std::string& unfinished);  // text that an input method shows at the caret before it is confirmed
  bool composing() const { return !composition_.empty(); }
  void erase(bool forward);                      // deletes the selection, or one character
  bool key(int keyCode, bool ctrl, bool shift);  // returns false if the key has no effect on the text
  void press(Point local, bool extend = false);  // sets the caret, or the end of the selection
  // Area of the caret in the field; input methods show their candidates there.
  Rect caretBox() const;

  void drawContent(DrawList& list, const Pose& pose) override;
  Rect contentBounds(bool strokes) const override;
  bool hitsContent(Point local) const override;
  bool canBeTarget() const override { return true; }

 private:
  struct Run {
    int end;  // position after its last character
    TextFormat format;
  };
  struct Layout;
  struct Picture;
  const Layout& layout() const;
  void changed();
  void replace(int from, int to, const std::u32string& with);  // also places the caret after the new text
  bool typing() const;                                         // true if the field has the focus
  double shift() const;  // how far a line that is longer than the field is shifted left, to keep the caret visible
  double up() const;     // how far the text is scrolled up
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
  uint32_t caretMoved_ = 0;  // time when the caret last moved; the caret then stays visible for a moment
  mutable Ref<const Layout> layout_;
  Ref<Picture> picture_;
};
