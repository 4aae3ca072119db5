; Before the mill's fight, which is lost by who only watches: its alarm clock, a hen, sleeps like everybody there.
bg bg_stage_0103
left 1001010_surprised
right 1005010
叶耳: 守夜人数羊，把全磨坊都数睡了。[l][r]闹钟也睡了。
right 997001_sad
叶耳: 开打以后，把我们拖到【闹钟】身上，[r]敲醒它！[l]要快，我也……哈啊……
