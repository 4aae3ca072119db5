; Who gets the burnt one.
@ stopBgm
bg bg_hearth
music bgm_memory 0.5
right keeper_calm
left 4019010
{gn.monName}: 椅子修好了，坐。今晚烤了六个。
{gn.myName}> 这个好，又圆又亮。
{gn.monName}: 放下。那个给客人。
wait 900
right keeper_surprised
{gn.myName}> ……以前，你都把最好的给我。
wait 900
{gn.monName}: 以前，你是客人。
wait 1800
right keeper_calm
{gn.monName}: 来，焦的这个。[l]咱俩一人一半。
? 有点苦 -> bitter
? 好甜 -> sweet
[bitter]
{gn.monName}: 那是皮。
-> in
[sweet]
right keeper_happy
{gn.monName}: 是吧。
[in]
wait 900
left 4019010_happy
{gn.monName}: 里头甜。[l]外人不知道。
out left
out right
out dialog
wait 500
bg cg_photo_4019010
flash bg ffffff 700
wait 1500
wait click
