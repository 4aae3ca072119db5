; 螺灯, bond 2: who leads the way doesn't look back (m2007010_3_2).
event true
bg bg_farm
right keeper_calm
left 2007010
{gn.monName}: 我后面，有什么？
{gn.myName}> 小鱼。排着队呢。
{gn.monName}: 长吗？
{gn.myName}> 你回头看看？
{gn.monName}: 不能回头。[l]一回头，它们就要问路了。
? 放心，都跟着呢 -> no
? 给你装面后视镜 -> yes
[yes]
{gn.monName}: 两颗【水滴晶】。[l]一颗看后面。一颗看后面的后面。
end
[no]
event false
{gn.monName}: 那就好。[l]它们有没有说，要去哪儿？
