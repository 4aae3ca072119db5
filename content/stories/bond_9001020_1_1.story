; Plays until there are four pieces of shell.
@ transparent
left 9001020
{gn.monName}: 四片【蛋壳碎片】，探险队总会捡到几片！
{gn.monName}: 我在养嗓子！！[l]……这句不算！
