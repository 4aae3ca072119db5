; Plays until there are two 水滴晶.
@ transparent
left 2007010
{gn.monName}: 两颗【水滴晶】，小溪踏石有。
{gn.monName}: 回来的时候，走我前面。[l]我不回头。
