; The gate of 游乐高地. She keeps what falls out of a ticket, and it counts (task_1003011_1). Next: 检票坡.
bg bg_fair
right keeper_calm
left usher_calm
检票员: 票。
sound pop
shake left 0 6 0.85
left usher_happy
检票员: 咔嚓。[l]票归你，洞归我。
left usher_surprised
检票员: 七号舱？那间的帘子，四十年没拉开过。
? 里面有人？ -> who
? 怎么上去？ -> how
[who]
left usher_calm
检票员: 没听见抱怨。[l]要么没人，要么是位好客人。
-> slope
[how]
left usher_calm
检票员: 助跑。[l]它不停。
[slope]
检票员: 先帮个忙。【检票坡】上全是逃票的。
{gn.myName}> 他们想溜进来？
left usher_sad
检票员: 想留下来。[l]闭园了，谁都不肯回家。
