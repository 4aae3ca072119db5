; The chestnuts slept through it. Only the baker is awake at that hour, and he needs chestnuts. Next: the one whom a warm guest sat beside.
bg bg_stage_0403
right keeper_mitten_calm
栗子: 九天前半夜三点，咚的一声。[l]我们翻了个身。
left baker_calm
面包师: 哈啊……我来买栗子。[l]半夜三点？醒着。那是我的早上。
{gn.myName}> 这边落过什么吗？
面包师: 有个亮的，从天上过去了。[l]我以为是我的哈欠。
? 什么样子？ -> look
? 有声音吗？ -> sound
[look]
面包师: 五个角，慌慌张张的。[l]像第一天上班。
-> alone
[sound]
面包师: 嘶——[l]像热烤盘碰了水。
[alone]
left baker_surprised
面包师: 有人接它吗？
{gn.myName}> 那时候，全谷都睡了。
wait 1000
left baker_sad
面包师: 三点就是这样的。
wait 700
面包师: 你要是找到它，[l]跟它说，面包店亮着灯。
