; An echo always has the last word, and never the first. It gets one, and is early from now on. Next: 老榆树, who is slower.
@ stopBgm
bg bg_stage_0109
music bgm_memory 0.6
right keeper_calm
left miner_calm
老矿工: 道理讲通了吗？
out left
回声: 通了吗……
wait 600
回声: 你看，又是这样。你们说完就走，[l]我只能跟后半句聊天。
{gn.myName}> 所以你才顶嘴？
回声: 那不是顶嘴。[l]那是我头一回，自己说话。
wait 700
? 那这次你先说 -> first
? 我们听着 -> hear
[first]
回声: 我先？
-> go
[hear]
回声: 没人听着过。[l]……那我先说了。
[go]
left miner_happy
老矿工: 请。我们不出声。
wait 2600
left miner_calm
老矿工: （它是不是走了？）
wait 1400
out left
回声: ……你好。
wait 700
{gn.myName}> 你好……
left miner_calm
老矿工: 你好……
out right
right 1001040
石爪> 好……
wait 1600
out left
回声: 原来有人应，[l]是这样的。
wait 1800
out right
right keeper_calm
回声: 阿嚏！
right keeper_surprised
{gn.myName}> 谁打喷嚏？
wait 900
out right
right 1001010
叶耳> 阿……阿……
sound whistle_oops
shake right 16 6 0.85
right 1001010_surprised
叶耳> 阿嚏！
left miner_surprised
老矿工: ……它现在抢先了。
out left
回声: 老榆树找你！
wait 1200
: 很远的地方，有个声音刚刚开了口。[l]“来……一……”
