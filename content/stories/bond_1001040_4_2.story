; All its tunnels are as high as itself. This one leads to the hens, on a rainy morning, and is dark throughout.
@ stopBgm
music bgm_rain 0.6
wait 900
: 雨下了一早上。鸡还没喂。[l]{gn.monName}掀开了你家的地板。
left 1001040
{gn.monName}: 走底下。
right keeper_calm
music bgm_memory 0.5
wait 1500
{gn.myName}> 到哪儿了？
{gn.monName}: 萝卜底下。[l]轻点。
wait 2500
{gn.myName}> 现在呢？
{gn.monName}: 听。
wait 900
: 头顶上，传来咕咕的声音。
wait 900
{gn.myName}> 到鸡窝了！
{gn.myName}> 走了这么久，我一次头也没碰着。
{gn.monName}: 嗯。
wait 1500
right keeper_surprised
{gn.myName}> 你的洞，不是都到我膝盖吗？
wait 2500
{gn.monName}: 你高。[l]加帽子。
out left
out right
out dialog
wait 500
bg cg_photo_1001040
flash bg ffffff 700
wait 1500
wait click
