; Plays until there are five berries.
@ transparent
left 4021010
{gn.monName}: 五颗【脆莓】，麦浪坡就有。[l]我的朋友在等。它等得很好看。
