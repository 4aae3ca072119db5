; Plays until there are five pinches of 萤光粉.
@ transparent
left 3014010_surprised
{gn.monName}: 五撮【萤光粉】！萤火小径！[l]六点零三分了！
