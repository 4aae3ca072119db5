#pragma once
// For the runtime only: a text divided into lines, with the position of every character. It doesn't depend on the
// scale.
#include "runtime/text/text_field.h"

struct TextField::Layout {
  explicit Layout(const TextField& field, double size = 1);

  // The characters that are shown: the text, or dots for a password, and the text that an input method is composing.
  std::u32string shown;
  std::vector<const TextFormat*> formats;  // format of each shown character; all parts except `url` are set
  std::vector<double> left;                // x of each shown character, and of the end
  std::vector<Line> lines;                 // `from` and `to` count shown characters
  double width = 0, height = 0;            // size of the text
  double size;                             // factor for the font size; below 1 if the text was made smaller
  bool password;

  int composedAt, composed;  // position and length of the text being composed
  int shownAt(int position) const { return position < composedAt ? position : position + composed; }
  int positionOf(int at) const { return at <= composedAt ? at : std::max(composedAt, at - composed); }

  double fieldWidth, fieldHeight;  // size available for text; infinite if the field grows with its text
  int lineOf(int shownAt) const;
  int endOfPage(int firstLine) const;  // the line after the last one that is visible if `firstLine` is on top
  int maxFirstLine = 0;
  bool overflows() const { return maxFirstLine > 0 || width > fieldWidth; }
};
