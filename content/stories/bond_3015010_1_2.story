; A visit, floor by floor.
bg bg_farm
right keeper_calm
left 3015010
{gn.monName}: 一楼，这位是{gn.myName}。
wait 700
{gn.monName}: 他在伸手。[l]稍等。
wait 2400
一楼: ……你好。
{gn.monName}: 二楼。
二楼: 脆莓太响，吵着我了。[l]再来一颗。
? 对不起 -> sorry
? 三楼的那颗呢？ -> third
[sorry]
二楼: 没事。[l]我喜欢有点动静。
-> book
[third]
三楼: 让蚂蚁搬走了。[l]连盘子一起。
[book]
wait 700
{gn.monName}: 你走以后，他们会说你好话的。
{gn.myName}> 什么时候？
{gn.monName}: 大概星期四。
