#pragma once
// Text with mixed formats, wrapped, aligned, typed into. Keeps 2 px from each side of its field.
#include <optional>

#include "runtime/node.h"

struct TextFormat {  // what is unset changes nothing
  std::optional<std::string> font, align, url;
  std::optional<double> size, leading, letterSpacing;
  std::optional<uint32_t> colour;
  std::optional<bool> bold;
  bool operator==(const TextFormat&) const = default;
  TextFormat with(const TextFormat& over) const;  // this, with what the other one sets
};

class TextField : public Node {
 public:
  TextField();

  std::string text() const { return text_; }  // plain, also after htmlText()
  void text(const std::string& t);
  std::string htmlText() const;
  void htmlText(const std::string& html);  // font color size, b, p align, br, center; unknown tags are dropped
  void append(const std::string& more);
  int length() const;  // in characters, as all positions below

  // Formats belong to the characters present; text given later takes the base format.
  TextFormat baseFormat() const { return base_; }
  void baseFormat(const TextFormat& format);
  TextFormat format(int from = -1, int to = -1) const;  // what all of them share; -1: everything
  void setFormat(const TextFormat& format, int from = -1, int to = -1);
  uint32_t textColour() const;
  void textColour(uint32_t rgb);

  double width() const override;  // of the field, whatever its text
  void width(double w) override;
  double height() const override;
  void height(double h) override;
  double textWidth() const;
  double textHeight() const;
  double baseline() const;  // of the first line, below the field's top; art places its texts by it
  int numLines() const;
  std::string lineText(int line) const;  // from 0

  enum class AutoSize { NONE, LEFT };
  AutoSize autoSize() const { return autoSize_; }
  void autoSize(AutoSize mode);
  bool manyLines() const { return manyLines_; }
  void manyLines(bool on);
  bool wraps() const { return wraps_; }
  void wraps(bool on);
  int scrollLine() const;  // the first line shown, from 1
  void scrollLine(int line);
  int maxScrollLine() const;

  bool input = false, selectable = false, password = false, wheelScrolls = true;
  int maxLength = 0;    // characters; 0: any number
  std::string allowed;  // characters that may be typed, ranges such as "0-9"; empty: all
  bool border = false;
  uint32_t borderColour = 0;
  // A dark edge around light letters, as the art asks for it.
  double edgeWidth = 0;
  uint32_t edgeColour = 0x4a2e1a;

  int caret() const { return caret_; }
  void caret(int position);
  // What the keyboard does, for a field in focus.
  void type(const std::string& typed);
  void erase(bool forward);

  void drawContent(DrawList& list, const Pose& pose) override;
  Rect contentBounds(bool strokes) const override;

 private:
  struct Layout;
  const Layout& layout() const;
  std::string text_;
  TextFormat base_;
  std::vector<TextFormat> formats_;  // of each character
  double width_ = 100, height_ = 100;
  AutoSize autoSize_ = AutoSize::NONE;
  bool manyLines_ = false, wraps_ = false;
  int scrollLine_ = 1, caret_ = 0;
  mutable Ref<Layout> layout_;
};
