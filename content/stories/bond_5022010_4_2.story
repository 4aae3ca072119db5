; After the fair. Who it is when it isn't the king.
@ stopBgm
bg bg_farm_night
music bgm_memory 0.5
right keeper_happy
left 5022010
{gn.myName}> 玩了五样，输了五样。
{gn.monName}: 当王的时候，从没输过。
? 难受吗？ -> sad
? 好玩吗？ -> fun
[sad]
{gn.monName}: 不。[l]输了，他们会拍我的背。
-> who
[fun]
{gn.monName}: 有个孩子拍我的背，说“下次会赢的”。[l]没有人对王说过。
[who]
wait 1200
right keeper_calm
{gn.myName}> 今天不是王，那你是谁？
left 5022010_surprised
wait 2200
{gn.monName}: 你家的。
wait 1800
{gn.monName}: 天亮以前，[l]不许告诉别人。
out left
out right
out dialog
wait 500
bg cg_photo_5022010
flash bg ffffff 700
wait 1500
wait click
