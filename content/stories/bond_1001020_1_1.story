; Plays until there are three sticks.
@ transparent
left 1001020
{gn.monName}: 三根【晒干的木枝】，麦浪坡就有。[l]快一点。我还在长。
