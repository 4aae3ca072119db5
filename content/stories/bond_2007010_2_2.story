; The queue, seen from its head. The last one is rather large.
bg bg_farm_night
right keeper_calm
left 2007010
{gn.myName}> 装好了。你带路试试？
{gn.monName}: 跟着灯。绝对没错。
out right
wait 900
: {gn.monName}走在最前面。[l]小鱼在后面排好了队。
wait 700
{gn.monName}: 看见了。小鱼。
{gn.monName}: 小鱼。小鱼。小鱼。
wait 1200
{gn.monName}: ……最后那条，怎么这么大？
right keeper_surprised
{gn.myName}> 是我。
{gn.monName}: 你也迷路了？
right keeper_calm
? 嗯，迷路了 -> lost
? 我怕你迷路 -> fear
[lost]
{gn.monName}: 别怕。[l]我也是。
-> last
[fear]
dim left
wait 1500
light left
{gn.monName}: ……刚才灯闪了一下。[l]是风。
[last]
wait 1500
left 2007010_happy
{gn.monName}: 大的那条，[l]不用排队。
