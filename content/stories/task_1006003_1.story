; The chest under the cross was empty (stage 0602): the treasure has been moved up, a little each tide, and by now stands on its head (why: task_1006004_1).
; Of the writing on the cakes (task_1002003_2) the water has left two times three drops, as 潮 and 汐 both begin with them.
; Whoever begins to say that name warns of it. Next: the tide.
@ stopBgm
bg bg_stage_0602
right keeper_calm
left isle_calm
对面: 叉是我打的。[l]意思是，别踩。
wait 700
{gn.myName}> ……踩过了。[l]下面的箱子是空的。
对面: 嗯。[l]搬到上面了。
sound effect_build
left isle2_calm
wait 700
right keeper_surprised
: 它低下头，箱子滑到了沙滩上。
out left
out right
out dialog
bg cg_stubs
wait 3200
: 整整齐齐，三十个蜡烛头。
对面: 人家的。一年一根，点着漂来的。[l][r]总得有人吹。
? 你许了什么愿？ -> wish
? 那你有三十个愿！ -> thirty
[wish]
对面: 没许。[l]人家的蜡烛，人家的愿。
-> kept
[thirty]
对面: 人家有。[l]我只管吹。
[kept]
wait 1200
music bgm_memory 0.5
对面: 三十个，一个没动。
wait 1200
bg bg_stage_0602
left isle2_calm
right keeper_calm
{gn.myName}> 蛋糕上写着名字呢。
对面: 漂到这儿，就剩三点水了。
wait 900
对面: 两个。
wait 1500
right keeper_surprised
{gn.myName}> 那是潮——
sound effect_sea
shake bg 8 0 0.92
left isle2_surprised
对面: 涨潮了？！[l]快，箱子！
