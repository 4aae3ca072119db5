; Plays until there are two bolts of rain silk.
@ transparent
left 1001020
{gn.monName}: 两匹【雨丝绸】，老榆树那儿有，探险队也会带。
{gn.monName}: 要厚的。[l]……也别太厚。
