; 月鹿, bond 1: the pond is creased today.
event true
bg bg_pond
right keeper_calm
left 4021010
{gn.monName}: 池塘今天皱了。我没法看。
{gn.myName}> 看什么？
{gn.monName}: 你可以猜。
? 看我的眼睛 -> no
? 给你做面镜子 -> yes
[yes]
{gn.monName}: 三颗【空白晶】，磨亮。[l]我这边不用亮。我自己亮。
end
[no]
event false
{gn.monName}: 太小了。
wait 700
{gn.monName}: ……画得倒是不错。[l]你别眨。
