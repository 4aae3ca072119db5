; Plays until there are three watches.
@ transparent
left 2011010
{gn.monName}: “三只【催熟怀表】，商店有。”它说。
{gn.monName}: “月”字有四笔。[l]它一笔也没有偷写。
