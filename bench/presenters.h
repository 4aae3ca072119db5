#pragma once
// After this call, showFrame() and showList() draw through the GPU renderer. The driver ignores all commands, so only
// the CPU's work is measured.
void drawWithGpu();
