; Plays until there are four 水滴晶.
@ transparent
left 2012010
{gn.monName}: 四颗【水滴晶】，小溪踏石有。
{gn.monName}: 我先把手捂热。
