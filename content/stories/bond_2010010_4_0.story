; 菇伞, bond 4: the keeper asked what it would like for supper (m2010010_5_2).
event true
bg bg_farm
right keeper_calm
left 2010010
{gn.monName}: 想好了。
{gn.myName}> 想好什么？
{gn.monName}: 你问我，晚饭想吃什么。
wait 900
{gn.monName}: 你做的。
{gn.myName}> 什么菜？
{gn.monName}: 你做的。
? 我只会做糊的 -> no
? 行，我来做 -> yes
[yes]
{gn.monName}: 放六颗【脆莓】。
{gn.myName}> 那是我爱吃的。
{gn.monName}: 知道。
end
[no]
event false
{gn.monName}: 那就糊的。[l]糊了叫我。
