; The alarm clock has been struck, and that is the end of the fight: the mill is awake, and the count is full.
@ transparent
right 997001_surprised
sound hit_bell
shake right 0 16 0.9
闹钟: [size=56]咯咯哒——！！[sizeEnd]
left 1005010_happy
守夜人: 一百只！……早。
