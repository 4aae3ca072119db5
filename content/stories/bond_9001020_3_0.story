; 米糯, bond 3: a fight was lost, and nobody minds its noise.
event true
bg bg_farm
right keeper_calm
left 9001020
{gn.monName}: 吃我！
wait 1200
{gn.monName}: 吃我！！
wait 1800
{gn.monName}: ……怎么没人嫌我吵？
{gn.myName}> 昨天输了一场。大家都躺着，没胃口。
? 让它们躺会儿吧 -> lie
? 弄点开胃的？ -> yes
[lie]
{gn.monName}: 它们躺！[l]胃不能躺！
[yes]
{gn.monName}: 五颗【脆莓】！先开胃！[l]再吃我！
