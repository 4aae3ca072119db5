; Plays until there are three berries.
@ transparent
left 3015010
{gn.monName}: 三颗【脆莓】，麦浪坡就有。[l]挑小的，他们门不大。
