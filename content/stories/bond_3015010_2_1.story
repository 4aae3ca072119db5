; Plays until there are two 回声石.
@ transparent
left 3015010
{gn.monName}: 两块【回声石】，麦浪坡就有。[l]我先把要说的话想好。
