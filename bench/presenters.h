#pragma once
// From now on showFrame() and showList() go to a graphics chip that takes no time itself.
void drawByChip();
