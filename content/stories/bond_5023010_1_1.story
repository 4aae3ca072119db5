; Plays until there are three berries.
@ transparent
right keeper_calm
left 5023010
{gn.monName}: 三颗【脆莓】，麦浪坡就有。
{gn.myName}> 谁会走不动？
{gn.monName}: 还不知道。[l]所以才要带。
