; Plays until there are two bolts of rain silk.
@ transparent
left 5024010
{gn.monName}: 嗯——两匹【雨丝绸】。云霄站有，探险队也会带。[l]我先开始翻身。
