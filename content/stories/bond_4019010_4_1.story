; Plays until there is one 铁木.
@ transparent
left 4019010
{gn.monName}: 一根【铁木】，探险队走远了会带回来。[l]不急。饭先吃着。
