; Plays until there are three pebbles.
@ transparent
left 4019010
{gn.monName}: 三块【河心卵石】，小溪踏石有。圆的，不硌人。[l]回来就开饭。
