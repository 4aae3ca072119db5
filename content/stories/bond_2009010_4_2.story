; For once it sees the keeper, from the slope.
@ stopBgm
bg bg_farm
music bgm_memory 0.5
right keeper_calm
left 2009010
{gn.monName}: 选手就位。退。
{gn.myName}> 这儿？
{gn.monName}: 再退。
out right
wait 900
: 你退过了篱笆，退过了小溪。[l]湿了一只鞋。
{gn.monName}: 再退。
out left
wait 700
bg bg_stage_0101
wait 900
right keeper_calm
: 你退到了坡上。[l]{gn.monName}只有脆莓那么大。
? 看——得——见——吗——？ -> shout
? 晚——饭——吃——啥——？ -> shout
[shout]
out right
wait 700
bg bg_farm
wait 900
left 2009010
: 远处的坡上，有一面小旗在摇。
left 2009010_happy
{gn.monName}: 看清了！[l]一顶帽子。一个鼻子。嘴在动。
wait 1800
left 2009010
{gn.monName}: ……你说什么？
wait 900
sound effect_windy 0.3
wait 2500
{gn.monName}: 宣布一下。
wait 1500
{gn.monName}: 回来吧。[l]糊一点好。
out left
out dialog
wait 500
bg cg_photo_2009010
flash bg ffffff 700
wait 1500
wait click
