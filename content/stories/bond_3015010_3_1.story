; Plays until there are two watches.
@ transparent
left 3015010_sad
{gn.monName}: 两只【催熟怀表】，商店有。
{gn.monName}: 楼上一没声音，[l]背上就重。
