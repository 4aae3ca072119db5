; Plays until there are four gears.
@ transparent
left 1001040_sad
{gn.monName}: 四个【生锈的齿轮】。矿洞口有。
{gn.monName}: 那儿也有洞。[l]看地。
