; Plays until there is one watch.
@ transparent
left 1005010
{gn.monName}: 一只【催熟怀表】，商店就有。叮。
{gn.monName}: 买之前说一声。[l]我好少数一件。
