; Plays until there are six pieces of shell.
@ transparent
left 1006010
{gn.monName}: 六片【蛋壳碎片】，探险队总会捡到几片。
{gn.monName}: 老二找到了。[l]它说它是老五。
