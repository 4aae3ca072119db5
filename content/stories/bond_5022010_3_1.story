; Plays until there is one 潮汐晶.
@ transparent
left 5022010
{gn.monName}: 一颗【潮汐晶】。水边的地方，【深入探索】就有。
{gn.monName}: 碗，王端着。
