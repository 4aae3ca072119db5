; Plays until there is one 蜂蜜麦饼.
@ transparent
left 4019010
{gn.monName}: 一块【蜂蜜麦饼】，商店有。[l]我先练练坐着。
