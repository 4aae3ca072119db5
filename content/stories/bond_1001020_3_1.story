; Plays until there are four pinches of 萤光粉.
@ transparent
left 1001020
{gn.monName}: 四撮【萤光粉】，萤火小径有。
{gn.monName}: 我就差三步了。[l]……最黑的三步。
