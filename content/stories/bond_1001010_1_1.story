; Plays until there are five berries.
@ transparent
left 1001010
{gn.monName}: 五颗【脆莓】，麦浪坡就有。
{gn.monName}: 别挑太熟的。[l]熟了，会自己不见。
