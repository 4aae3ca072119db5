; The moon lies in a puddle. It is told, not seen: the one in the picture stays clear.
bg bg_farm_night
right keeper_calm
left 2012010
{gn.myName}> 倒好了。你看，下来了。
wait 1200
{gn.monName}: 抱吗？
wait 1800
{gn.monName}: 它没说不。
out left
wait 700
: 它张开手，趴在了月亮上。
wait 500
sound hit_flame 0.5
: 嗤——
wait 1800
left 2012010_happy
{gn.monName}: 好了。暖的。
wait 900
: 水面上全是汽。[l]月亮看不清了。
wait 900
left 2012010_sad
{gn.monName}: 它怎么了？
? 它睡着了？ -> sleep
? 它害羞了？ -> shy
[sleep]
{gn.monName}: 不是。[l]我看看。
-> look
[shy]
{gn.monName}: 抱的时候，没有啊。
[look]
wait 2200
left 2012010
{gn.monName}: 抱太久了。[l]它出汗了。
