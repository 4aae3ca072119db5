; Plays until there are three 尘土晶.
@ transparent
left 1001030
{gn.monName}: 三颗【尘土晶】，矿洞口有。
{gn.monName}: 我先把脚洗洗。[l]头一回见面。
