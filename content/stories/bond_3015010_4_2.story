; The rent, and the change (m3015010_1_2).
@ stopBgm
bg bg_farm
music bgm_memory 0.5
right keeper_calm
left 3015010
{gn.monName}: 房租。露水一滴。
{gn.myName}> 你端着它，走了一上午？
{gn.monName}: 走快了会洒。
wait 900
? 收下 -> take
? 不用交的 -> free
[free]
{gn.monName}: 那怎么行。[l]不交租的，叫客人。
[take]
{gn.myName}> 收到。[l]找你三滴。
left 3015010_surprised
wait 1500
{gn.monName}: ……你也这么算账。
wait 900
left 3015010_happy
{gn.monName}: 我没看错。[l]好房东，都亏本。
out left
out right
out dialog
wait 500
bg cg_photo_3015010
flash bg ffffff 700
wait 1500
wait click
