; The tavern's mats are letters. Page eight is left free for the keeper (sys_guide_9), so grandmother went on with nine: one page a day for three years.
@ stopBgm
bg bg_4
music bgm_memory 0.6
right keeper_calm
left sunny_calm
太阳: 欢迎光临。白天见过了。
? 您是……太阳？ -> sun
? 那现在天上是谁？ -> sky
[sun]
太阳: 下班了。叫老板。
-> mat
[sky]
太阳: 没人。[l]所以黑着。
[mat]
太阳: 喝点什么？来，杯垫。
wait 500
right keeper_surprised
{gn.myName}> 这上面有字。
外婆的信> 第九页。第八页归你写，我从第九页接着写。
wait 900
{gn.myName}> ……还有吗？
right keeper_calm
太阳: 一天一张，放在篮子里，从那扇窗吊下来。[l]纸厚，吸水。
外婆的信> 第三百零二页。今天的汤咸了。没人可怪。
外婆的信> 第七百页。月亮比想的近。就是没有凳子。
外婆的信> 第一千一百页。小树该换盆了。
out right
right 1001010_sad
wait 1500
叶耳> 树……[l]树出去站一会儿。
out right
wait 700
right keeper_calm
{gn.myName}> 桌脚下面，还有一张。
left sunny_surprised
太阳: 那张别动！[l]桌子会晃。
