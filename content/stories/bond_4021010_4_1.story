; Plays until there are two bolts of rain silk.
bg bg_farm
right keeper_calm
{gn.monName}: 两匹【雨丝绸】，半空雪坡有，探险队也会带。
{gn.monName}: 我在后面。[l]一直在。
