; What the knot was for.
@ stopBgm
bg bg_farm_night
music bgm_memory 0.6
right keeper_calm
left 3017010
{gn.monName}: 系好了。你一看见它，就会想起来。
{gn.myName}> 想起什么？
left 3017010_surprised
wait 1500
{gn.monName}: ……我忘了。
right keeper_happy
{gn.myName}> 是你自己系的！
left 3017010
{gn.monName}: 你呢？你看着它，想起什么？
wait 700
? 你系的时候，很认真 -> look
? 你 -> you
[look]
{gn.monName}: 还有呢？
{gn.myName}> 没有了。就是你。
[you]
left 3017010_happy
wait 1500
{gn.monName}: 那就对了。[l]就是这件事。
out left
out right
out dialog
wait 500
bg cg_photo_3017010
flash bg ffffff 700
wait 1500
wait click
