; In the middle of the fight at 雪人候车亭: a bus, but not theirs. Who calls shows only in task_1004005_2.
@ transparent
sound place_bell
雪人: 车来了！[l]……不是春天。
雪人: 坐回去，坐回去。
