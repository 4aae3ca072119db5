; In the middle of the fight in 回声长廊: the first of them has fallen, and its echo rises.
@ transparent
right keeper_calm
{gn.myName}> 有人吗？
wait 500
？: 没有。
{gn.myName}> 那刚才说话的是谁？
？: 是谁……[l]是谁……
