; Plays until there are five 尘土晶. It doesn't show itself.
bg bg_farm
right keeper_calm
{gn.monName}: 五颗【尘土晶】，矿洞口有。
{gn.monName}: 我在盆里等。[l]水已经暖了。
