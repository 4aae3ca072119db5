; Plays until there are three 小鱼干.
@ transparent
left 9001020
{gn.monName}: 三条【小鱼干】，小溪踏石有！
{gn.monName}: 这几天别给我洗澡！[l]越洗越淡！
