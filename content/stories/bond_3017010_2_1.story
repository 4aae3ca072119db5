; Plays until there are five pinches of 萤光粉.
@ transparent
left 3017010
{gn.monName}: 你忘了一件事。五撮【萤光粉】，[l]萤火小径有。
