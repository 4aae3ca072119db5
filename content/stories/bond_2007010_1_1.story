; Plays until there are three pebbles.
@ transparent
left 2007010
{gn.monName}: 三块【河心卵石】，小溪踏石有。
{gn.monName}: 左转，直走，第二棵树。[l]……你去过吧？
