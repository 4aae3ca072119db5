; In town: the keeper of the stairs, who begins again whenever somebody greets him. Why he counts: task_1005008_2. Next: the queue.
bg bg_city_5
right keeper_calm
left stairs_calm
楼梯管理员: 二千九百九十八，二千九百九十九……
{gn.myName}> 你好。
wait 900
left stairs_sad
楼梯管理员: ……一。
? 对不起 -> sorry
? 你在数什么？ -> what
[sorry]
楼梯管理员: 没事，数到三千也是……[l]哎。一。
-> up
[what]
楼梯管理员: 总部的楼梯。数了三年。[l]大家都太有礼貌了。
[up]
{gn.myName}> 我们要去最高的那扇窗。
left stairs_calm
楼梯管理员: 去月亮？先取号。坑里那些人都在排。
out right
right unlit_surprised
星星> 那些坑，是我们砸的。
楼梯管理员: 他们当是座位。[l]去【排队坑】吧，刚叫到三号。
星星> 什么时候叫的？
left stairs_happy
楼梯管理员: 我爷爷那会儿。
