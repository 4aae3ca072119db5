; 夜铃, bond 4: a knot, so as not to forget.
event true
bg bg_farm
right keeper_calm
left 3017010
{gn.monName}: 伸手。我给你系个结。
{gn.myName}> 提醒我什么？
{gn.monName}: 说出来，就不用系了。
? 我记性很好 -> no
? 好，系吧 -> yes
[yes]
{gn.monName}: 要两匹【雨丝绸】。[l]别的料子勒手。
end
[no]
event false
{gn.monName}: 是吗？[l]你的汤。
