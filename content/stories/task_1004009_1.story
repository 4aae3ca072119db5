; All have slept: the ranch has level 28. Next: 话多瀑布.
@ transparent
left paipai_surprised
拍拍婆婆: 手醒了。[l]等等，人还没有。
left paipai_calm
拍拍婆婆: 三点见。你先去瀑布那边，它说话慢。
