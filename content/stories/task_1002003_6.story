; The tide's birthday, and the end of the story of 潮音湾. Everybody always ran after the first line, so it never heard the song to its end.
; It brings back what it had borrowed: the tavern's shells (task_2002001_0). Why the town sings when the tide comes. A balloon flies over: task_1003001_1.
@ stopBgm
bg bg_stage_0210
right keeper_calm
left captain_happy
独眼船长: 蛋糕系好！救生圈戴好！蜡烛，站好！
left lighthouse_calm
灯塔: 站着呢。
left 4018010
sound effect_damutong1
潮鼓: 咚。预备，唱。
: ♪ 祝你生日快乐……
sound effect_sea
shake bg 6 0 0.94
wait 900
out left
left octopus_surprised
八爪老板: 来了来了！跑啊！
wait 500
right keeper_surprised
? 歌还没唱完呢 -> song
? 它每年只听一句？ -> one
[one]
left octopus_sad
八爪老板: 一句。[l]三十年，三十个第一句。
[song]
wait 900
out left
left captain_surprised
独眼船长: ……都站住。
wait 700
left captain_calm
独眼船长: 水是凉的。[l]唱快一点。
music bgm_memory 0.5
right keeper_happy
: ♪ 祝你生日快乐……
wait 700
: 水到了脚踝。水到了膝盖。
wait 900
: ♪ 祝你生日快乐。
wait 1400
right keeper_calm
: 水停住了。[l]它在听。
wait 1800
left lighthouse_calm
灯塔: 许好了？[l]那，吹吧。
out left
out right
out dialog
sound whoosh
wait 500
bg cg_tide
wait 900
sound effect_sea
wait 3600
灯塔: 我灭了。
wait 1500
灯塔: 我照了它一辈子。[l]原来它自己会亮。
wait 2600
bg bg_stage_0210
right keeper_happy
left octopus_surprised
八爪老板: 它退了！沙滩上排着一排……[l]第一只，第二只，第三只……我的贝壳！
left octopus_happy
八爪老板: 哪有过生日的，给别人送礼！
{gn.myName}> 这儿还有一只瓶子。
外婆的信> 第七页。生日歌要唱完。[l]带双干袜子。
wait 600
right keeper_surprised
{gn.myName}> ……您早说呀。
out left
right keeper_calm
left captain_calm
独眼船长: 明年，它还来吗？
{gn.myName}> 它每天来两趟。
wait 900
left captain_happy
独眼船长: 那就每天唱两趟。[l]退潮再睡。
wait 900
: 天上飘过一只气球，线上拴着什么。[l]往你家那边去了。
