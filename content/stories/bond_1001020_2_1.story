; Plays until there are five 水滴晶.
@ transparent
left 1001020
{gn.monName}: 五颗【水滴晶】，小溪踏石有。
{gn.monName}: 那几句你先含着。[l]别咽。
