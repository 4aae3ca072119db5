; Plays until there are four pebbles.
@ transparent
left 3013010
{gn.monName}: 四块【河心卵石】，小溪踏石就有。[l]要平的。我字大。
