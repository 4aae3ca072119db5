; On the stool they hug, while the ground turns to night and to morning. Who grows cold gets hugged (m2012010_5_2).
@ stopBgm
bg bg_farm
music bgm_memory 0.5
right keeper_calm
left 2012010
{gn.myName}> 站稳了吗？
{gn.monName}: 稳了。[l]原来你还有上面。
out right
wait 500
middle keeper_calm
top left
wait 900
: 它抱住了你。[l]这次，你没有弯腰。
wait 2200
{gn.monName}: 凉的。[l]我捂捂。
wait 1500
bg bg_farm_night
wait 2200
{gn.myName}> 暖了吗？
{gn.monName}: 快了。
wait 1500
bg bg_farm
wait 1800
: 鸡都起来了。
wait 900
{gn.myName}> 暖了吧？
{gn.monName}: 暖了。
wait 1800
? 那，松手？ -> go
? 你先松手 -> you
[you]
wait 900
{gn.monName}: 你先。你的手在上面。
wait 1500
{gn.myName}> 那我松了？
[go]
wait 2500
{gn.monName}: 等等。[l]我好像有点凉。
out left
out middle
out dialog
wait 500
bg cg_photo_2012010
flash bg ffffff 700
wait 1500
wait click
