; Plays until there are three gears.
@ transparent
left 3017010
{gn.monName}: 三个【生锈的齿轮】，矿洞口有。
{gn.monName}: 快一点。今天早上，[l]全镇都没想起来吃早饭。
