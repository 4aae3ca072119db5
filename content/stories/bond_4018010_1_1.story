; Plays until there are two sticks.
@ transparent
left 4018010
{gn.monName}: 咚。两根【晒干的木枝】，麦浪坡有。一样长。[l]不一样长，就是六点和六点零一分。
