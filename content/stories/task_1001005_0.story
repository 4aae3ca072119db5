; Before the mill's fight: its alarm clock, a hen, sleeps behind the watch.
bg bg_stage_0103
left 1001010_surprised
right 997001_sad
叶耳: 磨坊的闹钟睡着了！[l][r]开打以后把我们拖到它身上，敲醒它。
