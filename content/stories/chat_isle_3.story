; The candles have left the chest (task_1006004_1), which is on its head on all maps.
@ transparent
right keeper_surprised
left isle_calm
{gn.myName}> 箱子怎么又上去了？
wait 700
left isle_happy
对面: 空的。[l]当帽子。
