; The answer: half a loaf. The other half comes in task_1005010_2. Next: the pot.
@ stopBgm
bg bg_city_5
right keeper_calm
left 2008010
{gn.myName}> 它回来了！嘴里叼着……
right keeper_surprised
{gn.myName}> 半个面包。
right keeper_calm
music bgm_memory 0.5
外婆的信> 第一千一百零四页。来啦。[l]面包给你，另外半个我留着。
? 外婆，下来吧 -> down
? 外婆，您在干什么？ -> what
[down]
外婆的信> 第一千一百零五页。下不来。楼梯满了。
-> full
[what]
外婆的信> 第一千一百零五页。我在等楼梯。它满了。
[full]
out left
left stairs_surprised
楼梯管理员: 满了？[l]我才数到七。
right keeper_surprised
{gn.myName}> 她怎么知道我要问什么？
外婆的信> 又及：反面。
wait 600
: 反面写着：把锅带上。
