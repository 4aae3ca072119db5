; What one remembers when the bell rings.
bg bg_farm
right keeper_calm
left 3017010
{gn.myName}> 五条，给。答应过的。
{gn.monName}: 你没答应过。
right keeper_surprised
{gn.myName}> 啊？可是铃一响，我就想起你了！
left 3017010_surprised
wait 900
{gn.monName}: 嗯。
{gn.monName}: 我摇了九百次。别人想起来的，[l]都是汤。
wait 1400
left 3017010_happy
{gn.monName}: 你吃一条。[l]只有一条。
