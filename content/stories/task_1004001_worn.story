; The mitten fits: the ranch has level 24. Next: 霜叶谷.
@ transparent
left maimai_surprised
阿麦: 合手了！[l]……你的手长大了，还是它缩水了？
left maimai_calm
阿麦: 霜叶谷的人还等着呢。
