; Plays until there are five dried fish.
@ transparent
left 5022010
{gn.monName}: 五条【小鱼干】，小溪踏石有。[l]王不急。后面那位急。
