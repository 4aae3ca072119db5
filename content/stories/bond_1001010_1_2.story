; On its back, where no picture shows them, they ripen one after the other. The last one doesn't.
bg bg_farm
right keeper_calm
left 1001010
{gn.myName}> 三颗，四颗，五颗。挂好了。
left 1001010_happy
{gn.monName}: 树结果了！[l]你别盯着。盯着，熟得慢。
wait 900
sound pop
: 咔嚓。
left 1001010
{gn.myName}> 怎么少了一颗？
{gn.monName}: 熟了。
wait 700
sound pop
: 咔嚓。
? 又熟了？ -> ripe
? 你嘴边是什么？ -> juice
[ripe]
{gn.monName}: 今年太阳好。
-> more
[juice]
{gn.monName}: 树脂。
[more]
wait 600
sound pop
wait 300
sound pop
: 咔嚓。咔嚓。
wait 900
{gn.myName}> 就剩这颗了。
{gn.monName}: 这颗没熟。
right keeper_surprised
{gn.myName}> 它最红。
{gn.monName}: 没熟。
wait 1500
right keeper_calm
left 1001010_happy
{gn.monName}: 你来摘，[l]就熟了。
