; Plays until there are two pieces of elm.
@ transparent
left 2007010
{gn.monName}: 两块【老榆木芯】，老榆树那儿有。
{gn.monName}: 我站在这儿等。[l]一走开，就找不着了。
