; Somebody knocks, and this time there is a door (task_1001007_2). Everybody wants to open it. Then the fight.
bg bg_mine_door
right keeper_calm
left miner_calm
老矿工: 敲轻点。[l]里面容易激动。
out left
sound effect_knock
wait 900
石爪: 谁、谁呀？
{gn.myName}> 我。
wait 900
石爪: 有人敲门！！
sound rumble_joy
shake bg 0 10 0.85
left miner_surprised
老矿工: 坏了。上回说有三个。[l]这回真有三十个，都想来开。
