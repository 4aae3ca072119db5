; 螺灯, bond 3: fog is coming, and the little fish are still out.
event true
bg bg_farm
right keeper_calm
left 2007010
{gn.monName}: 今晚有雾。灯塔来信说的。
{gn.myName}> 什么时候到？
{gn.monName}: 信是湿的。[l]应该快了。
wait 700
{gn.monName}: 雾一来，我的灯只照两步。[l]第三步，靠猜。
? 我给你弄亮一点 -> yes
? 那今晚别出门 -> stay
[stay]
{gn.monName}: 小鱼还在外面。[l]它们不会猜。
[yes]
{gn.myName}> 五撮【萤光粉】，能照五步！
{gn.monName}: 那从第六步开始猜。
