#pragma once
struct Pixels;

// Where colours change slowly, as in skies and sand, a compressed picture has faint steps at the edges of its
// compression blocks. This function smooths the steps, and dithers differences of less than a shade. Outlines don't
// change.
void smoothShades(Pixels& pixels);
