#pragma once
struct Pixels;

// Where colours change slowly, as in skies and sand, a compressed picture shows faint steps at the edges of the blocks
// that it was packed in. Mixes them away, with parts of a shade as a fine pattern; outlines stay as they are.
void smoothShades(Pixels& pixels);
