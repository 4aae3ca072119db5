; Plays until there is one 蜂蜜麦饼.
@ transparent
left 9001010
{gn.monName}: 一块【蜂蜜麦饼】，商店有。
{gn.monName}: 您慢慢挑。[l]我不急。我一点也不急。
