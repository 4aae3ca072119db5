#pragma once
// After this call, showFrame() and showList() draw through the GPU renderer. The GPU itself takes no time.
void drawWithGpu();
