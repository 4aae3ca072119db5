; 焰苗, bond 1: it has grown, it says.
event true
bg bg_farm
right keeper_calm
left 1001020
{gn.monName}: 我又长高了。
{gn.myName}> 你踮着脚。
{gn.monName}: 没有。[l]是地矮了。
? 我看差不多 -> no
? 量一量就知道 -> yes
[yes]
{gn.monName}: 三根【晒干的木枝】。[l]怕一根不够。
end
[no]
event false
{gn.monName}: 那是你也长了。
