; Plays until there are two bolts of rain silk.
@ transparent
left 3013010
{gn.monName}: 两匹【雨丝绸】。老榆树和云霄站都有，探险队也会带回来。
{gn.monName}: 我再练一遍。
