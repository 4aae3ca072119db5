/*
 * Parses the timeline texts of a drawing into frame spans, animation keys and named marks, and
 * works out how many frames a clip needs. The three readers cut their text with splitWords() and
 * append to the caller's vector; when one returns false, entries from earlier pieces stay in it.
 * readSpans() resolves names against labels that must already be sorted by frame, an order that
 * readMarks() produces.
 */
#include "workshop/svg/timeline.h"

#include "workshop/svg/path_data.h"
#include "workshop/svg/style.h"

// The pieces are views into `text`, so its characters must outlive them. Runs of separators give
// no empty pieces.
std::vector<std::string_view> splitWords(std::string_view text, std::string_view separators) {
  std::vector<std::string_view> pieces;
  while (true) {
    auto begin = text.find_first_not_of(separators);
    if (begin == text.npos) return pieces;
    text.remove_prefix(begin);
    auto end = std::min(text.find_first_of(separators), text.size());
    pieces.push_back(text.substr(0, end));
    text.remove_prefix(end);
  }
}

bool readSpans(std::string_view text, const std::vector<FrameLabel>& labels, std::vector<ArtChild::Span>& into) {
  static constexpr std::string_view STATES[] = {"normal", "hover", "down", "selected", "disabled"};  // frames 1 to 5
  for (auto piece : splitWords(text, " ,")) {
    // State names are tried first, so a label called "hover" can't be reached here.
    if (auto state = std::find(std::begin(STATES), std::end(STATES), piece); state != std::end(STATES)) {
      int frame = int(state - std::begin(STATES)) + 1;
      into.push_back({frame, frame});
      continue;
    }
    auto label = std::find_if(labels.begin(), labels.end(), [&](auto& one) { return one.name == piece; });
    if (label != labels.end()) {
      // A label lasts until the frame before the next one: with a at 1 and b at 10, "a" gives 1 to
      // 9 and "b" gives 10 to MAX_FRAMES.
      into.push_back({label->frame, label + 1 == labels.end() ? MAX_FRAMES : label[1].frame - 1});
      continue;
    }
    auto dash = piece.find('-');
    double first = readLength(piece.substr(0, dash), 0);
    double last = dash == piece.npos ? first : readLength(piece.substr(dash + 1), MAX_FRAMES);
    // The negated form also rejects NaN.
    if (!(first >= 1 && last >= first && last <= MAX_FRAMES)) return false;
    into.push_back({int(first), int(last)});
  }
  return true;
}

bool readKeys(std::string_view text, std::vector<ArtKey>& into) {
  static constexpr std::pair<std::string_view, ArtKey::Ease> EASES[] = {
      {"in", ArtKey::IN}, {"out", ArtKey::OUT}, {"inout", ArtKey::IN_OUT}, {"hold", ArtKey::HOLD}};
  constexpr std::string_view LETTERS = "abcdefghijklmnopqrstuvwxyz";
  for (auto piece : splitWords(text, ";")) {
    // A key starts as a copy of the one before, so values that it doesn't mention carry over. Only
    // the easing starts afresh.
    ArtKey key = into.empty() ? ArtKey() : into.back();
    key.ease = ArtKey::LINEAR;
    double frame = readLength(piece, 0);
    if (frame < 1 || frame > MAX_FRAMES || (!into.empty() && frame <= into.back().frame)) return false;
    key.frame = int(frame);
    for (auto begin = piece.find_first_of(LETTERS); begin != piece.npos; begin = piece.find_first_of(LETTERS)) {
      piece.remove_prefix(begin);
      auto word = piece.substr(0, piece.find_first_not_of(LETTERS));
      piece.remove_prefix(word.size());
      double n[2] = {};
      int count = 0;
      if (piece.starts_with('(')) {
        // `count` is tested first, which keeps `n[count]` inside the array.
        for (NumberList in(piece.substr(1)); count < 2 && in.next(n[count]);) ++count;
        piece.remove_prefix(std::min(piece.find(')'), piece.size()));
      }
      auto ease = std::find_if(std::begin(EASES), std::end(EASES), [&](auto& one) { return one.first == word; });
      if (ease != std::end(EASES)) {
        key.ease = ease->second;
      } else if (!count) {
        return false;
      } else if (word == "translate") {
        key.x = n[0];
        key.y = n[1];
      } else if (word == "scale") {
        key.scaleX = n[0];
        // scale(2) sets both axes to 2, scale(2 3) sets 2 and 3.
        key.scaleY = n[count - 1];
      } else if (word == "rotate") {
        key.rotation = n[0];
      } else if (word == "alpha") {
        key.alpha = std::clamp(n[0], 0.0, 1.0);
      } else {
        return false;
      }
    }
    into.push_back(key);
  }
  return true;
}

bool readMarks(std::string_view text, std::vector<FrameLabel>& into) {
  for (auto piece : splitWords(text, " ,")) {
    auto colon = piece.find(':');
    double frame = readLength(piece.substr(0, colon), 0);
    if (!(frame >= 1 && frame <= MAX_FRAMES)) return false;
    into.push_back({std::string(colon == piece.npos ? "" : piece.substr(colon + 1)), int(frame)});
  }
  // Marks on the same frame keep their written order.
  std::stable_sort(into.begin(), into.end(), [](auto& a, auto& b) { return a.frame < b.frame; });
  return true;
}

int countFrames(const ArtClass& clip) {
  int frames = 1;
  for (auto& label : clip.labels) frames = std::max(frames, label.frame);
  for (auto& mark : clip.marks) frames = std::max(frames, mark.frame);
  for (auto& child : clip.children) {
    // A span with an open end counts only by its start, or it would stretch the clip to
    // MAX_FRAMES.
    for (auto& span : child.spans) frames = std::max(frames, span.last == MAX_FRAMES ? span.first : span.last);
    if (!child.keys.empty()) frames = std::max(frames, child.keys.back().frame);
  }
  return frames;
}
