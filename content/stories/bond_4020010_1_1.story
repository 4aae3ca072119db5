; Plays until there are five pieces of shell.
@ transparent
left 4020010
{gn.monName}: 五片【蛋壳碎片】。探险队路过，总会捡到几片。
{gn.monName}: 您慢慢来。我把里头扫扫。
