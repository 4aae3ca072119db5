; One antler each.
bg bg_farm_night
right keeper_calm
{gn.monName}: 你要把它插在我头上？
{gn.myName}> 不是。[l]插在我头上。右边。
wait 1400
{gn.monName}: ……
wait 700
{gn.monName}: 你这样，真难看。
right keeper_happy
{gn.myName}> 嗯。
wait 1500
{gn.monName}: 谢谢。
wait 900
{gn.monName}: 坐过来一点。左边是我的，右边是你的。
wait 900
: 从远处看，[l]是完整的一对。
