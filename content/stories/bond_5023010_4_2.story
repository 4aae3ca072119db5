; 山骨晶: what a mountain most wants to say, pressed into a stone.
@ stopBgm
bg bg_farm
music bgm_memory 0.6
right keeper_calm
left 5023010
{gn.myName}> 贴着耳朵听？
wait 1500
: 石头里有个很低的声音。[l]“请……慢……走……”
{gn.myName}> 还是这句呀。
wait 1200
{gn.monName}: 大家都以为，是客气。
wait 1800
{gn.monName}: 我是想跟上。
wait 2600
right keeper_happy
left 5023010_happy
? 那今天走慢点 -> slow
? 把手伸给它 -> hand
[slow]
: 那天下午，你们走到了篱笆。
-> end2
[hand]
: 它只敢碰一根手指。[l]那天下午，你们走到了篱笆。
[end2]
out left
out right
out dialog
wait 500
bg cg_photo_5023010
flash bg ffffff 700
wait 1500
wait click
