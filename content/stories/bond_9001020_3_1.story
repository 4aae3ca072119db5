; Plays until there are five berries.
@ transparent
left 9001020
{gn.monName}: 五颗【脆莓】，麦浪坡就有！
{gn.monName}: 要最脆的！[l]咬一口，全牧场都坐起来！
