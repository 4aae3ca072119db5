; Plays until there is one 蜂蜜麦饼.
@ transparent
left 1001030
{gn.monName}: 一块【蜂蜜麦饼】，商店有。
{gn.monName}: 现在我可以低头了。[l]……没什么好看的。
