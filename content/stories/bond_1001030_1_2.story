; Around the ranch, until it comes upon its own trail. There is another beside it.
bg bg_farm
right keeper_calm
left 1001030
{gn.myName}> 土撒好了。走吧，别低头。
{gn.monName}: 我不低头。我看前面。
out left
out right
wait 1500
: 你们绕着牧场，流了一大圈。
left 1001030
right keeper_calm
{gn.monName}: 前面有脚印。[l]有人来过。
{gn.myName}> 是你。
wait 1200
{gn.monName}: ……这么小。
wait 700
{gn.monName}: 一，二，三，[l]四。
left 1001030_happy
{gn.monName}: 你好。
wait 900
left 1001030
{gn.monName}: 旁边还有一行大的。[l]我拐弯，它也拐弯。
? 那是我的 -> mine
? 是个顺路的 -> way
[mine]
{gn.monName}: 你也去那边？
{gn.myName}> 顺路。
-> again
[way]
{gn.monName}: 鞋跟你的一样。
{gn.myName}> ……嗯。
[again]
wait 1500
{gn.monName}: 我再流一圈。[l]你还顺路吗？
