; Plays until there are three pieces of elm.
@ transparent
left 5023010
{gn.monName}: 三块【老榆木芯】，老榆树那儿有。[l]请替我向它问好。我们见过，三百年前。
