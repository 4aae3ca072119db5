; Plays until there are five pinches of 萤光粉.
@ transparent
left 2007010
{gn.monName}: 五撮【萤光粉】，萤火小径有。
{gn.monName}: 雾来敲过门了。[l]我说，我不在家。
