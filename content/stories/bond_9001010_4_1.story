; Plays until there are five pinches of 萤光粉.
@ transparent
left 9001010
{gn.monName}: 五撮【萤光粉】，萤火小径有。
{gn.monName}: 我跟十二点说好了。[l]您回来了，它再到。
