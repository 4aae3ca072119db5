; One ticket, one passenger. But the hole is hers (task_1003001_2). Next: cabin seven.
bg bg_stage_0310
right keeper_calm
left usher_calm
检票员: 票。
{gn.myName}> 你剪过了。
检票员: 对。那……祝您旅途愉快。
wait 800
? 一起去？ -> come
? 你坐过吗？ -> ever
[ever]
left usher_sad
检票员: 没有。我天天在门口。[l]门口，算外面。
[come]
left usher_sad
检票员: 一张票，一位。这条是我自己写的。
wait 600
{gn.myName}> 票归我。洞归谁？
wait 900
left usher_surprised
检票员: ……归我。
wait 500
sound pop
left usher_happy
检票员: 借过，借过！[l]我有洞！
