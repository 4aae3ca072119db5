; It rains below the hat, but for one place.
@ stopBgm
bg bg_rain
music bgm_rain 0.6
right keeper_calm
left 3013010
{gn.monName}: 请进。往左一步。再往左半步。
wait 1200
right keeper_surprised
{gn.myName}> ……这儿是干的。
wait 700
{gn.monName}: 跟你的脚一样大。
? 前后左右都在下 -> round
? 你怎么做到的？ -> how
[round]
{gn.monName}: 嗯。[l]就漏了你。
-> hard
[how]
{gn.monName}: 记住你站在哪儿。[l]别处随便。
[hard]
wait 900
{gn.monName}: 打中一样东西，很容易。
{gn.monName}: 绕开一个人，[l]我练到昨天。
left 3013010_happy
wait 1400
right keeper_happy
{gn.monName}: 别动。[l]你一动，我就得重写。
out left
out right
out dialog
wait 500
bg cg_photo_3013010
flash bg ffffff 700
wait 1500
wait click
