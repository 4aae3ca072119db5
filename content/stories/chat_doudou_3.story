; On the island: everybody just came by (task_1006002_1).
@ transparent
right keeper_calm
豆老板: 我是顺路来的。
{gn.myName}> 顺哪条路？四面都是海。
wait 600
豆老板: 所以，[l]哪条都顺。
