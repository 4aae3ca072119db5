; It cooks for everybody and turns away to eat, since then it isn't grim (m2010010_4_2).
@ stopBgm
bg bg_farm
music bgm_memory 0.5
right keeper_calm
left 2010010
{gn.myName}> 好了。[l]……底下有点黑。
{gn.monName}: 盛。
wait 900
: 瓢虫，甲虫，蚂蚁，[l]都放下了碗。
: 蚂蚁小声说：[l]“它吃饭，不让人看的。”
{gn.myName}> 那我们都转过去。
out right
wait 1500
{gn.monName}: 不用。
wait 900
right keeper_calm
wait 900
: 它吃了一口。
wait 2500
left 2010010_happy
wait 1200
{gn.monName}: 难吃。
wait 2200
{gn.monName}: 再盛一碗。
out left
out right
out dialog
wait 500
bg cg_photo_2010010
flash bg ffffff 700
wait 1500
wait click
