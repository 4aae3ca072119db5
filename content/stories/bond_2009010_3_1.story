; Plays until there are three 水滴晶.
@ transparent
left 2009010
{gn.monName}: 三颗【水滴晶】，小溪踏石有。
{gn.monName}: 快去快回。[l]石头说，要再比一场。
