; What time it is when the keeper comes home.
@ stopBgm
bg bg_farm_night
wait 700
: 天黑了。你推开牧场的门。
sound effect_damutong1
left 4018010
{gn.monName}: 咚。
right keeper_calm
{gn.myName}> 几点了？
wait 900
{gn.monName}: 到了。
{gn.myName}> 什么到了？
wait 900
left 4018010_surprised
{gn.monName}: 你。
music bgm_memory 0.6
wait 1500
? 这个钟点叫什么？ -> name
? 我今天回来晚了 -> late
[name]
{gn.monName}: 咚。叫“回来了”。
-> right
[late]
{gn.monName}: 咚。不晚。这个钟点，叫“回来了”。
[right]
wait 900
{gn.monName}: 有时候早，有时候晚。
wait 900
right keeper_happy
left 4018010
{gn.monName}: 从来没有不准过。
out left
out right
out dialog
wait 500
bg cg_photo_4018010
flash bg ffffff 700
wait 1500
wait click
