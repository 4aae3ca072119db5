; Plays until there are two bolts of rain silk.
@ transparent
left 3017010
{gn.monName}: 两匹【雨丝绸】，老榆树那儿有，探险队也会带。
{gn.monName}: 你看，你自己记不住。
