; Plays until there are three pieces of elm.
@ transparent
left 9001010
{gn.monName}: 三块【老榆木芯】，老榆树那儿有。
{gn.monName}: 坡搭好之前，[l]您先别累。
