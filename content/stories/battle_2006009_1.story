; In the middle of the fight with the road: one of them has been here before.
@ transparent
right keeper_calm
left 5023010
回头路: 你刚才，是不是来过？
{gn.myName}> 第一次。
回头路: 那就是待会儿。
