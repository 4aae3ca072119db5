; Plays until there are five dried fish.
@ transparent
left 2009010
{gn.monName}: 五条【小鱼干】，小溪踏石有。[l]路上别跟它们对视。你会输。
