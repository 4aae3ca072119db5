; The last leaf isn't afraid. It has a number, and somebody is before it. Next: who?
@ stopBgm
bg bg_lastleaf
music bgm_memory 0.5
right keeper_mitten_calm
sound effect_windy
{gn.myName}> 打扰了。大家都在等您落下来。
最后一片叶子: 您好。我也在等。
? 等什么？ -> what
? 怕高吗？ -> high
[what]
最后一片叶子: 等叫号。
-> number
[high]
最后一片叶子: 不怕。[l]下去的路，我看了一个夏天。
[number]
最后一片叶子: 我是最后一号。[l]前面还有一位。
right keeper_mitten_surprised
{gn.myName}> 可是，树上只剩您了。
wait 800
最后一片叶子: 那一位不在树上。
wait 600
最后一片叶子: 它已经落了。
wait 1200
最后一片叶子: 就是还没有人给它鼓掌。
