; Plays until there are five berries.
@ transparent
left 3014010
{gn.monName}: 五颗【脆莓】，麦浪坡就有。圆的放底下。
{gn.monName}: 我先去三点那家。让一让。
out left
wait 400
