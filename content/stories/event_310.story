; On the way through the wild: a 螺灯 knows no way either, it only walks as if it did.
@ transparent
@ stopBgm
music bgm_daily 0.6
right keeper_calm
left 2007010
螺灯: 迷路了？跟我来。
{gn.myName}> 我没有迷——
螺灯: 都这么说。[l]走。
? 跟着它 -> go
? 你认识路？ -> know
[know]
螺灯: 不认识。[l]所以我走得很直。
[go]
out left
out right
wait 900
: 你们走了很久。
wait 900
left 2007010
right keeper_surprised
{gn.myName}> 这不就是刚才那儿吗？
wait 700
螺灯: 对。[l]到了。
event true
: 路上倒是捡了不少东西。
