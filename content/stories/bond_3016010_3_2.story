; Enough wind for two.
bg bg_stage_0101
right keeper_happy
left 3016010_sad
{gn.myName}> 五颗一起开！跑！
sound effect_windy
shake bg 24 0 0.93
left 3016010_happy
wait 900
{gn.monName}: 飞了吗？飞了吗？
{gn.myName}> 飞了！
wait 700
left 3016010_surprised
{gn.monName}: 可是，[l]你怎么也在上面呀？
right keeper_surprised
{gn.myName}> ……咦？
sound effect_fall
shake bg 0 24 0.85
wait 1200
: 你们挂在了同一棵树上。
out left
left 1001010
小树: ……树撑得住。
wait 700
小树: 下一阵风，[l]是几点的？
