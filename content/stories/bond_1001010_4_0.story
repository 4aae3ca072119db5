; 叶耳, bond 4: who has grown needs a larger tub.
event true
bg bg_farm
right keeper_calm
left 1001010
{gn.monName}: 树大了一圈。该换盆了。
{gn.myName}> 你原来有盆吗？
{gn.monName}: 没有。[l]所以早该换了。
? 我看着没大 -> no
? 我给你箍一个 -> yes
[yes]
{gn.monName}: 三块【老榆木芯】。[l]树种在树里，比较稳。
end
[no]
event false
{gn.monName}: 树长得慢。[l]你别走，再看一会儿。
