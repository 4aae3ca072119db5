; Plays until there are two watches.
@ transparent
left 4018010
{gn.monName}: 咚。两只【催熟怀表】，商店有。[l]豆老板会找错钱。你回去一趟。
