; A border of dry sticks, a cold night, and a neighbour who glows.
bg bg_farm_night
right keeper_calm
left 2012010
{gn.myName}> 摆好了。左边是你，右边是白猫。
{gn.monName}: 晚安。[l]……三寸外面的，也晚安。
out left
out right
wait 1800
sound spark_hello1 0.3
: 半夜，噼的一声。
wait 1800
sound spark_hello1 0.3
: 又噼的一声。
wait 1800
sound spark_hello1 0.3
: 噼。
wait 1500
bg bg_farm
right keeper_surprised
left 2012010
{gn.myName}> 线呢？
{gn.monName}: 夜里凉。[l]白猫给我添了根柴。
right keeper_calm
{gn.myName}> 三根都添了？
{gn.monName}: 它怕我凉。
wait 1500
{gn.myName}> 那……三寸呢？
wait 1200
left 2012010_happy
{gn.monName}: 它说，没有线，[l]就不算过界。
