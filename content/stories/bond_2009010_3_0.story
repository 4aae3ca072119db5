; 风瞳, bond 3: the champion can't stop blinking.
event true
bg bg_farm
right keeper_calm
left 2009010
{gn.monName}: 看着我。三，二——
sound whistle_oops
left 2009010_surprised
wait 900
{gn.monName}: 我输了。[l]今天第十一场。
left 2009010
{gn.myName}> 前面十场，都输给谁了？
{gn.monName}: 门。水桶。一块石头。[l]石头赢得很谦虚。
? 眼睛进东西了？ -> thing
? 我给你洗洗 -> yes
[thing]
{gn.monName}: 冠军的眼睛，谁敢进？[l]……它在推我。
[yes]
{gn.myName}> 我去找三颗【水滴晶】，洗一洗。
