; Plays until there are three handfuls of dream sand.
@ transparent
left 1005010
{gn.monName}: 三把【碎梦砂】，萤火小径有。叮。
{gn.monName}: 不急。[l]梦里的面包，飞得慢。
