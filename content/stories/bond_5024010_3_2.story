; What frightens a whale that can't swim (m5024010_4_1).
bg bg_farm
right keeper_calm
left 5024010
{gn.myName}> 一，二，三！
sound pop
shake dialog 6 6 0.8
: 咔嚓！
{gn.monName}: 嗯——好听。嗝。
wait 700
? 在它耳边说句话 -> say
? 再咬一次 -> bite
[bite]
sound pop
{gn.monName}: 嗯——这次更脆。嗝。
[say]
{gn.myName}> （小声）你下面，是海。
left 5024010_surprised
wait 1800
{gn.monName}: ……
wait 900
: 雨停了。
right keeper_happy
{gn.myName}> 好了！
{gn.monName}: 嗯——真的是海吗？
{gn.myName}> 是草地。
wait 900
left 5024010
{gn.monName}: 嗯——那就好。
wait 700
sound skill_water
left 5024010_surprised
{gn.monName}: ……嗝。
