; Plays until there are two picks.
@ transparent
left 1001040
{gn.monName}: 两把【矿镐】。商店有。
{gn.monName}: 别在店里试。[l]我试过。
