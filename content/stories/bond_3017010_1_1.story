; Plays until there are five dried fish.
@ transparent
left 3017010
{gn.monName}: 你忘了一件事。五条【小鱼干】，[l]小溪踏石有。
