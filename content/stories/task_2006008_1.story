; The letter gets a hole. She keeps what falls out (task_1003001_2). Next: 霜叶谷.
bg bg_fair
right keeper_calm
left usher_calm
检票员: 写给邮差？那得剪个洞。
sound pop
left usher_happy
检票员: 咔嚓。
wait 700
right keeper_surprised
{gn.myName}> 你把“你”字剪掉了。
wait 600
left usher_calm
检票员: 还剩一个“好”。
wait 900
检票员: 够了。
