; 絮球, bond 2: a sneeze, and nobody knows who is who.
event true
bg bg_farm
right keeper_calm
left 1006010
{gn.monName}: 昨天的老三，今天不想当老三。
{gn.myName}> 那今天谁是老三？
{gn.monName}: 一打喷嚏，就全乱了。[l]现在有四个老大。
? 都叫“喂”不行吗？ -> ask
? 给你们做名字牌 -> yes
[ask]
{gn.monName}: 喂。
wait 500
{gn.monName}: ……你看，我们都回头了。
? 给你们做名字牌 -> yes
[yes]
{gn.monName}: 六片【蛋壳碎片】。一片做三块牌子。
{gn.myName}> 那是十八块。
wait 700
{gn.monName}: 嗯。
