#pragma once
// The emotion bubbles over monsters' heads, as drawn in content/pictures/faces.svg. Records and scripts refer to them
// by these numbers.
struct Face {
  static constexpr int NOTE = 1, HEART = 2, HEARTS = 3, EXCLAMATION = 4, SWEAT = 5, LAUGH = 6, GIFT = 7, SLEEP = 8,
                       ANGER = 9, QUESTION = 10, RELIEF = 11, SPARKLE = 12, TEAR = 13, GLARE = 14, EXCLAMATIONS = 15;
};
