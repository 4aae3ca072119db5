; The last line of each page.
@ stopBgm
bg bg_farm_night
music bgm_memory 0.5
right keeper_calm
left 3014010
{gn.myName}> 我来抄。“初一。三点磨坊，四点铁匠铺。最后，{gn.farmName}牧场。”
{gn.myName}> “初二。两点酒吧。最后，{gn.farmName}牧场。”
wait 600
{gn.myName}> “初三。没有人过生日。[l]最后，{gn.farmName}牧场。”
right keeper_surprised
? 这家天天过生日？ -> day
? 你抄错行了吧？ -> line
[day]
{gn.monName}: 那一行不是生日。
-> home
[line]
{gn.monName}: 没抄错。每页都有。
[home]
left 3014010_sad
wait 1200
{gn.monName}: 别人家，都等着我去点。
wait 900
{gn.monName}: 就这一家，[l]我到的时候，灯已经亮了。
wait 1500
right keeper_happy
left 3014010_happy
{gn.monName}: ……照抄。[l]别漏。
out left
out right
out dialog
wait 500
bg cg_photo_3014010
flash bg ffffff 700
wait 1500
wait click
