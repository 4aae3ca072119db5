; Plays until there are two pieces of elm.
@ transparent
left 3015010
{gn.monName}: 两块【老榆木芯】，老榆树那儿有。[l]我已经出发了。就在窗台那边，十五步。
