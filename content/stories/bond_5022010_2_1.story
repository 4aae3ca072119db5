; Plays until there are three pebbles.
@ transparent
left 5022010
{gn.monName}: 三块【河心卵石】，小溪踏石有。[l]快去。国土在变小。
