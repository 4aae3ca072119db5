; Plays until there are three sticks.
@ transparent
left 2012010
{gn.monName}: 三根【晒干的木枝】，麦浪坡就有。
{gn.monName}: 白猫在催。[l]它躺在我这边催的。
