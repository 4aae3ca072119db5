; Plays until there are three gears.
@ transparent
left 2010010_happy
{gn.monName}: 三个【生锈的齿轮】，矿洞口有。
{gn.monName}: 快去。[l]两天没人敢来问，几点开饭了。
