; Plays until there are six berries.
@ transparent
left 5024010
{gn.monName}: 嗯——六颗【脆莓】，坡上——嗝。
: 又下了一阵。
