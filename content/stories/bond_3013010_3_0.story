; 雨笠, bond 3: the rain has stopped, inside.
event true
bg bg_farm
right keeper_calm
left 3013010_sad
{gn.monName}: 你听。
wait 1500
{gn.myName}> 什么也没有。
{gn.monName}: 嗯。[l]我里面，不下了。
? 那不是晴了吗？ -> sun
? 我去找水来引一引 -> yes
[sun]
{gn.monName}: 我的话，都是下出来的。[l][r]刚才这句是最后一点。
[yes]
right keeper_surprised
{gn.myName}> 你等着。五颗【水滴晶】，我跑着去！
