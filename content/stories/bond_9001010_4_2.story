; After midnight nobody may eat it. It asks every quarter of an hour (m9001010_1_1).
@ stopBgm
bg bg_farm_night
music bgm_memory 0.5
right keeper_calm
left 9001010
{gn.myName}> 撒好了。背上都是亮的。
{gn.monName}: 几点了？
{gn.myName}> 差一刻十二点。
wait 1500
{gn.monName}: 请问，您饿吗？
{gn.myName}> 不饿。
{gn.monName}: 好的。那我过十五分钟再——
wait 1800
{gn.monName}: ……哦。
wait 2500
: 镇上的钟响了。
wait 900
: ……十。[l]十一。[l]十二。
wait 2500
: 什么也没有发生。
wait 900
{gn.monName}: 过期了。
{gn.myName}> 嗯。
{gn.monName}: 那我就不是吃的了。
? 那你是什么？ -> what
? 先睡吧 -> sleep
[what]
wait 1500
{gn.monName}: 我想一想。[l]明天告诉您。
-> morning
[sleep]
{gn.monName}: 好的。[l]我躺着想。
[morning]
out left
out right
wait 1500
bg bg_farm
wait 900
right keeper_calm
left 9001010
{gn.myName}> 早。
wait 900
{gn.monName}: 请问，[l]早饭吃什么？
out left
out right
out dialog
wait 500
bg cg_photo_9001010
flash bg ffffff 700
wait 1500
wait click
