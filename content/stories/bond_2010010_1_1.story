; Plays until there are three pinches of 萤光粉.
@ transparent
left 2010010
{gn.monName}: 三撮【萤光粉】，萤火小径有。
{gn.monName}: 汤热第四遍了。[l]烦死了。
