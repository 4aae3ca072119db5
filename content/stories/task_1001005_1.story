; The mill turns, but nothing bakes. 阿麦 waits at the ranch, two pages away.
bg bg_stage_0103
left 1001010
叶耳: 磨坊转了，炉子没冒烟。[l]回【牧场】，问问阿麦。
