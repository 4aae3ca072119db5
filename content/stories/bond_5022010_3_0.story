; 澜尾, bond 3: it hasn't rained, and the wave has grown thin.
event true
bg bg_farm
right keeper_calm
left 5022010_sad
{gn.monName}: 今日免朝。
{gn.myName}> 你后面那道浪呢？
wait 900
{gn.monName}: 在碗里。
right keeper_surprised
? 怎么瘦成这样？ -> thin
? 我去找水 -> yes
[thin]
{gn.monName}: 天旱。它把水坑让给了鸭子。
[yes]
{gn.monName}: 一颗【潮汐晶】。里面有一次涨潮。
wait 600
{gn.monName}: 王求你。[l]……刚才那句，从史书上划掉。
