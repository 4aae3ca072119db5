; Plays until there are three sticks.
@ transparent
left 3016010
{gn.monName}: 三根【晒干的木枝】，坡上就有。[l]要轻的呀。重的我会往左转。
