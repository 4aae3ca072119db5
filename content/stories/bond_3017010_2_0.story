; 夜铃, bond 2: black at night, it is trodden on a lot.
event true
bg bg_farm_night
right keeper_calm
left 3017010
{gn.monName}: 昨晚有三个人踩到我。[l]都说“没事，是影子”。
{gn.myName}> 疼吗？
left 3017010_sad
{gn.monName}: 影子不疼。[l]所以我没好意思叫。
? 白天再出门？ -> ask
? 给你弄亮一点 -> yes
[ask]
{gn.monName}: 白天大家什么都记得。[l]我没活干。
? 给你弄亮一点 -> yes
[yes]
left 3017010
{gn.monName}: 五撮【萤光粉】，抹在脖子上。[l]别太亮。我还要吓人的。
