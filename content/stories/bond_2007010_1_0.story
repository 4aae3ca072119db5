; 螺灯, bond 1: it has a map, of the bay that it comes from (m2007010_2_2).
event true
bg bg_stage_0102
right keeper_calm
left 2007010
{gn.monName}: 地图上，这儿有三块礁石。
{gn.myName}> 这儿是草地。
wait 900
{gn.monName}: 地图没错。[l]是地方不对。
? 这张图是海边的 -> no
? 那就放三块石头 -> yes
[yes]
{gn.monName}: 三块【河心卵石】。[l]别太大，图上很小。
end
[no]
event false
{gn.monName}: 那再等等。[l]海可能还在路上。
