; The meadow is large enough. Next: sit still.
@ transparent
left maimai_happy
阿麦: 坐得下了！都来了！我数数……
wait 900
left maimai_surprised
阿麦: 怎么比那天还多？
