; 炉熊, bond 3: the stove has gone out.
event true
bg bg_hearth
right keeper_calm
left 4019010_sad
{gn.monName}: 来来来，坐。[l]……今天没有热的。
right keeper_surprised
{gn.myName}> 你肚子怎么不响？
{gn.monName}: 一早起来就灭了。没事，冷的也坐，坐。
? 我去找火 -> yes
? 你冷不冷？ -> cold
[cold]
{gn.monName}: 我不冷。[l]我就是不知道，拿什么招待你。
[yes]
{gn.monName}: 五颗【火星晶】？听说点不着东西。[l]看着暖和，也行。
