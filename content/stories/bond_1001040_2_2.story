; What can be seen from down there. Shoes stand before the door once their owner is in.
bg bg_farm
right keeper_calm
left 1001040
{gn.myName}> 装好了。你下去看看。
out left
wait 900
{gn.monName}: 亮。
{gn.myName}> 看得见天吗？
{gn.monName}: 鞋。
? 只有鞋？ -> only
? 要不要换个地方？ -> move
[only]
{gn.monName}: 两只。[l]左边那只，底薄了。
-> baker
[move]
{gn.monName}: 不换。[l]你左边那只，底薄了。
[baker]
wait 500
right baker_calm
面包师> 早……哈啊……送面包的。
wait 500
{gn.monName}: 左右。反了。
right baker_surprised
面包师> ……鞋说话了？
out right
wait 500
bg bg_farm_night
wait 900
: 天黑了。你把鞋脱在门口，进了屋。
wait 2200
{gn.monName}: 鞋在。[l]睡了。
