; Plays until there are two pieces of elm.
@ transparent
left 2012010
{gn.monName}: 两块【老榆木芯】，老榆树那儿有。
{gn.monName}: 你去吧。[l]膝盖留下。
