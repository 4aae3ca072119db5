; Plays until there are two gears.
@ transparent
left 2011010
{gn.monName}: “两个【生锈的齿轮】，矿洞口有。”
{gn.monName}: 你跑着去了。[l]“跑”字，是它后来加的。
