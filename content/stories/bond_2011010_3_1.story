; Plays until there are six pebbles.
@ transparent
left 2011010_sad
{gn.monName}: “六块【河心卵石】，小溪踏石有。”
{gn.monName}: “要圆的。”它说。
wait 700
{gn.monName}: “……别比我圆。”
