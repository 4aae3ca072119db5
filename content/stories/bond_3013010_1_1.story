; Plays until there are three sticks.
@ transparent
left 3013010
{gn.monName}: 三根【晒干的木枝】，麦浪坡的晒得最透。
{gn.monName}: 我站远一点等。[l]它们会怕我。
