; Spring, for a suitcase.
bg bg_city_2
right keeper_calm
left captain_surprised
独眼船长: 这箱子漏水！
{gn.myName}> 是一位雪人的行李。他想看看暖和的地方。
wait 900
left captain_calm
独眼船长: ……
独眼船长: 那就别关在箱子里看。
sound effect_sea
wait 2600
: 水流进了海里。[l]海涨了一点点。
? 他会高兴的 -> glad
? 海记得住他吗？ -> keep
[glad]
left captain_happy
独眼船长: 告诉他，到岸了。
-> back
[keep]
独眼船长: 海谁都记得。[l]冬天一到，再一片一片还回去。
[back]
wait 700
: 空箱子里，留着一条小鱼。[l]它说它也想看看雪。
