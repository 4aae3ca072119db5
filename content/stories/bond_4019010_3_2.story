; What lights the stove again.
bg bg_hearth
right keeper_calm
left 4019010_sad
{gn.myName}> 五颗都放进去了。
{gn.monName}: 好看。
wait 900
{gn.monName}: 没着。
wait 700
{gn.monName}: 没事。大冷天的，让你跑这一趟……[l]手给我看看。
{gn.myName}> 不冷。
wait 600
{gn.monName}: 这么凉！来来来，快伸进来——
sound effect_fireShoot
flash bg ffd27a 600
shake left 8 8 0.85
left 4019010_surprised
right keeper_surprised
{gn.myName}> 着了！
wait 1200
{gn.monName}: ……咦。
wait 600
right keeper_happy
left 4019010_happy
{gn.monName}: 原来差的是这个。
