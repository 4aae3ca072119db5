; It is ticklish. So nine o'clock took longer that day.
bg bg_farm
right keeper_calm
left 4018010
{gn.monName}: 咚。九点整。请。
sound effect_damutong2
shake left 10 4 0.85
left 4018010_surprised
{gn.monName}: 哈。
right keeper_surprised
{gn.myName}> ……你怕痒？
left 4018010
{gn.monName}: 没有。请再来一——
sound effect_damutong2
shake left 16 8 0.88
left 4018010_happy
{gn.monName}: 哈哈哈哈哈！
wait 700
: 镇上的人都说，那天的九点，[l]响了四十多下。
wait 700
left 4018010
{gn.monName}: 咳。咚。九点整。
wait 900
{gn.monName}: ……明天九点，你有空吗？
