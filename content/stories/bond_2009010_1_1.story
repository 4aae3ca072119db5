; Plays until there are three echo stones.
@ transparent
left 2009010
{gn.monName}: 三块【回声石】，麦浪坡有。
{gn.monName}: 路上跟它们说好。[l]不许学裁判说话。
