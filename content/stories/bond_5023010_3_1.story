; Plays until there are six 回声石.
@ transparent
right keeper_calm
left 5023010_happy
{gn.monName}: 呼……失礼……呼……
{gn.myName}> 六块【回声石】，麦浪坡和矿洞都有。
