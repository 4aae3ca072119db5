; Plays until there are two bolts of rain silk.
@ transparent
left 2011010
{gn.monName}: “两匹【雨丝绸】，老榆树那儿有，探险队也会带。”它说。
{gn.monName}: 它在练字。[l]墙快不够用了。
