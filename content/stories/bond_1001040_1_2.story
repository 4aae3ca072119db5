; It forgets each hole that it digs. The keeper's was a small one.
bg bg_farm
right keeper_calm
left 1001040
{gn.myName}> 两把。挖哪儿？
{gn.monName}: 脚底下。
sound hit_rock
shake bg 8 0 0.8
wait 500
sound hit_rock
shake bg 8 0 0.8
wait 500
sound hit_rock
shake bg 8 0 0.8
wait 900
{gn.monName}: 挖好了。
: 你往里看了看。[l]看不到底。
{gn.myName}> 我的也好了。放得下一个萝卜。
? 是不是太小了？ -> small
? 这也算洞吗？ -> count
[small]
{gn.monName}: 不小。[l]萝卜不胖。
-> night
[count]
{gn.monName}: 算。[l]萝卜说算。
[night]
out left
out right
wait 500
bg bg_farm_night
wait 1500
bg bg_farm
right keeper_calm
left 1001040
{gn.myName}> 早。昨天你那个洞呢？
{gn.monName}: 忘了。
{gn.myName}> 那我那个，肯定也……
{gn.monName}: 篱笆边。七步。[l]萝卜还在睡。
right keeper_surprised
{gn.myName}> 你记得！
wait 1500
{gn.monName}: 巧。
