; High tide.
bg bg_pond
right keeper_calm
left 5022010_sad
{gn.myName}> 打开了！往碗里倒——
sound effect_sea
wait 1800
{gn.monName}: 抬头。[l]挺胸。
wait 700
sound skill_water
shake bg 0 22 0.88
flash bg bfeaf2 500
left 5022010
right keeper_surprised
{gn.myName}> 它从我头上跳过去了！
{gn.monName}: 落下来，齐了。
wait 1200
right keeper_calm
left 5022010_surprised
{gn.myName}> ……你眼睛怎么湿了？
wait 900
{gn.monName}: 涨潮。
