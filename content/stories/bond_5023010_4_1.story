; Plays until there is one 山骨晶.
@ transparent
left 5023010
{gn.monName}: 一颗【山骨晶】。矿洞那边，【深入探索】就有。
{gn.monName}: 请慢走。
