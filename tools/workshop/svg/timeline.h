#pragma once
// The attributes of our own that bring drawings to life: frames, motion, labels, signals.
#include <string_view>

#include "runtime/display/art_class.h"

std::vector<std::string_view> splitWords(std::string_view text, std::string_view separators);

constexpr int MAX_FRAMES = 3600;

// frames="1-3 7": where an element shows. Labels of the clip count, and a button's states: "normal hover".
bool readSpans(std::string_view text, const std::vector<FrameLabel>& labels, std::vector<ArtChild::Span>& into);
// motion="1 scale(.2) alpha(0); 6 scale(1) alpha(1) out; 20 rotate(90)": what a key doesn't name stays as it was.
bool readKeys(std::string_view text, std::vector<ArtKey>& into);
// labels="1:stand 12:walk", signals="30:hit", stops="12".
bool readMarks(std::string_view text, std::vector<FrameLabel>& into);
// How long the clip is, from what is on it.
int countFrames(const ArtClass& clip);
