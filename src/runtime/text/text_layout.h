#pragma once
// Inside the runtime only: a text cut into lines, with the place of every character. Independent of any scale.
#include "runtime/text/text_field.h"

struct TextField::Layout {
  explicit Layout(const TextField& field, double size = 1);

  // What shows: the text, or dots for it, with what an input method composes.
  std::u32string shown;
  std::vector<const TextFormat*> formats;  // of each shown character; all but `url` is set
  std::vector<double> left;                // of each; one more for the end
  std::vector<Line> lines;                 // `from` and `to` count shown characters
  double width = 0, height = 0;            // of the text
  double size;                             // the share of its characters' own
  bool password;

  int composedAt, composed;  // where the composition stands and how long it is
  int shownAt(int position) const { return position < composedAt ? position : position + composed; }
  int positionOf(int at) const { return at <= composedAt ? at : std::max(composedAt, at - composed); }

  double fieldWidth, fieldHeight;  // endless where the field is as large as its text
  int lineOf(int shownAt) const;
  int endOfPage(int firstLine) const;  // behind the last line that shows with this one on top
  int maxFirstLine = 0;
  bool overflows() const { return maxFirstLine > 0 || width > fieldWidth; }
};
