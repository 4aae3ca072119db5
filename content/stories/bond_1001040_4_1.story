; Plays until there are three ingots.
@ transparent
left 1001040
{gn.monName}: 三块【蓝纹铁锭】。废弃铁轨，矿洞口。
{gn.monName}: 慢慢搬。[l]别长高。
