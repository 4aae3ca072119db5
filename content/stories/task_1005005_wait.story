; The egg came home from the tavern (task_1005004_2). Plays until a 灯羽 has grown up.
@ transparent
left sunny_calm
太阳: 酒吧带回来的那枚蛋，就是【灯羽】。[l]别放灯边上，它不肯走。
