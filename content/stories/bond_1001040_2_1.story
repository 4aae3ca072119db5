; Plays until there are two blank crystals.
@ transparent
left 1001040
{gn.monName}: 两颗【空白晶】。萤火小径有。
{gn.monName}: 看不见的那颗，[l]就是。
