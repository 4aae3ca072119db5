; Plays until there are three sticks.
@ transparent
left 3016010
{gn.monName}: 三根【晒干的木枝】，麦浪坡就有。[l]要轻的呀。重的我会往左转。
