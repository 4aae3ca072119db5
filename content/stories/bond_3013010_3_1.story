; Plays until there are five 水滴晶.
@ transparent
right keeper_calm
left 3013010
{gn.monName}: ……
{gn.myName}> 五颗【水滴晶】。小溪踏石有。
