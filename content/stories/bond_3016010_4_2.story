; Nobody has ever seen the ball's end. The other end is up there.
@ stopBgm
bg bg_farm_night
music bgm_memory 0.6
right keeper_calm
left 3016010
{gn.myName}> 给。没有人见过它的线头。
{gn.monName}: 我去找找呀。
sound effect_rollover
out left
wait 2400
sound effect_rollover
wait 1800
left 3016010_happy
{gn.monName}: 找到了。给你。
right keeper_surprised
{gn.myName}> 这就是……线头？
? 握住它 -> hold
? 绕在手腕上 -> tie
[hold]
right keeper_happy
{gn.myName}> 还是暖的。
-> up
[tie]
right keeper_happy
{gn.myName}> 正好一圈。
[up]
out left
wait 1600
: 另一头，在很高的地方。
wait 900
sound effect_heartjump
: 它轻轻拉了一下。
wait 1500
{gn.monName}: 这次不是假装的呀。
out right
out dialog
wait 500
bg cg_photo_3016010
flash bg ffffff 700
wait 1500
wait click
