; The mill is awake, for one turn. Next, 阿麦 waits at the ranch, two pages away.
bg bg_stage_0103
left 1001010
right 997001
叶耳: 磨坊醒了……一下。[l][r]回【牧场】，问问阿麦。
