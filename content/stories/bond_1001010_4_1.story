; Plays until there are three pieces of elm.
@ transparent
left 1001010
{gn.monName}: 三块【老榆木芯】，老榆树那儿有。[l]不急。树这几天，先不长。
