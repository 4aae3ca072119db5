; Plays until there are two bolts of rain silk.
@ transparent
left 3013010
{gn.monName}: 两匹【雨丝绸】。云霄站和半空雪坡都有，探险队也会带回来。
{gn.monName}: 我再练一遍。
