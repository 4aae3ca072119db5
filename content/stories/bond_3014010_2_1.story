; Plays until there is one 蜂蜜麦饼.
@ transparent
left 3014010
{gn.monName}: 一块【蜂蜜麦饼】，商店有。[l]我空一个钟头。已经过了两分钟。
