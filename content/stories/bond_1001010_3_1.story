; Plays until there are four sticks.
@ transparent
left 1001010_sad
{gn.monName}: 四根【晒干的木枝】，麦浪坡就有。
{gn.monName}: 阿……阿……[l]……没打。你听见了，没打。
