; Somebody has smelled it. The cat is only heard.
bg bg_farm
right keeper_calm
left 9001020
{gn.monName}: 腌好了！闻！
{gn.myName}> 又咸，又鲜。
left 9001020_happy
{gn.monName}: 这下谁都想吃我了！
wait 900
: 喵。
left 9001020
wait 1200
{gn.monName}: ……它为什么舔嘴？
{gn.myName}> 恭喜。
: 喵。
sound whoosh
out left
wait 700
: 它绕着院子滚了三圈。[l]白猫跟着跑了三圈。
left 9001020
? 你不是天天喊“吃我”吗？ -> slogan
? 躲到我后面来 -> hide
[slogan]
{gn.monName}: 那是口号！
-> last
[hide]
{gn.monName}: 我没躲！[l]我、我还没腌透！
[last]
wait 900
: 喵。
wait 1200
{gn.monName}: 你跟它说……[l]我塞牙。
