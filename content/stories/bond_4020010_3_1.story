; Plays until there are five pinches of 萤光粉.
@ transparent
left 4020010
{gn.monName}: 五撮【萤光粉】，萤火小径有。[l]不急不急，我侧着站就不漏。
