#pragma once
// Attributes that this project adds to SVG for animations: frames, motion, labels, signals and stops.
#include <string_view>

#include "runtime/display/art_class.h"

std::vector<std::string_view> splitWords(std::string_view text, std::string_view separators);

constexpr int MAX_FRAMES = 3600;

// frames="1-3 7": when an element is visible. Also accepts labels of the clip and states of a button: "normal hover".
bool readSpans(std::string_view text, const std::vector<FrameLabel>& labels, std::vector<ArtChild::Span>& into);
// motion="1 scale(.2) alpha(0); 6 scale(1) alpha(1) out; 20 rotate(90)": keyframes. Values that a keyframe doesn't
// contain are those of the previous one.
bool readKeys(std::string_view text, std::vector<ArtKey>& into);
// labels="1:stand 12:walk", signals="30:hit", stops="12".
bool readMarks(std::string_view text, std::vector<FrameLabel>& into);
// Returns the last frame to which the clip's content refers.
int countFrames(const ArtClass& clip);
