; Level 39, and no answer. Next: 萤火小径, by night.
@ transparent
left maimai_calm
阿麦: 信还没送到。
阿麦: 守夜人说，他在【萤火小径】走了一夜。[l]是同一夜，走了三遍。
