; It never tilts its head, for the fish's sake (m1001030_1_2). Tonight the horn is empty.
@ stopBgm
bg bg_farm_night
music bgm_memory 0.5
right keeper_calm
left 1001030
: 贝壳唱了起来：[l]“♪ 啦啦……”
wait 1200
: 茶杯里，咕噜，咕噜。[l]越来越慢。
{gn.myName}> 睡着了。
{gn.monName}: 嗯。
wait 1500
{gn.monName}: 今晚，它不在家。
{gn.myName}> 嗯。
wait 1800
{gn.monName}: 那我可以歪一下。
wait 900
out right
wait 500
middle keeper_calm
top left
wait 900
: 它把头靠在你肩上。
wait 900
sound effect_drop2
: 水顺着你的脖子流下去。[l]很凉。
wait 2500
? 洒了 -> spilt
? （不动） -> still
[spilt]
wait 900
{gn.monName}: 洒了就洒了。[l]水可以再接。
-> photo
[still]
wait 1800
{gn.monName}: ……洒了吗？
wait 900
{gn.myName}> 一滴也没有。
[photo]
out left
out middle
out dialog
wait 500
bg cg_photo_1001030
flash bg ffffff 700
wait 1500
wait click
