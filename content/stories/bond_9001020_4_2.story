; Up the keeper's sleeve, where no picture shows it: the keeper is out of the picture, too, while the arm is admired.
@ stopBgm
bg bg_farm
music bgm_daily 0.6
right keeper_calm
{gn.myName}> 绑好了。袖子放下来，看不出来吧？
{gn.monName}: 上班了！
out right
wait 500
bg bg_city_1
left kid_surprised
镇上的孩子: 哇！你的胳膊好大！
out left
wait 300
left smith_surprised
铁匠: 练过？
? 练过 -> trained
? 新来的 -> new
[trained]
: 袖子里，有人吸了口气。[l]胳膊又大了一圈。
铁匠: 别使劲。我看见了。
-> work
[new]
铁匠: ……另一只呢？
: 袖子里有人喊：[l]“还在招！”
[work]
out left
wait 700
: 那天，你提了九桶水，推了十二扇门。[l]还把镇上的孩子举了一下。
: 每一下，袖子里都有人喊：[l]“一，二！”
silence
bg bg_farm_night
music bgm_memory 0.5
wait 900
right keeper_calm
{gn.myName}> 到家了。奇怪，一点也不累。
wait 2000
{gn.myName}> ……你呢？
wait 2500
{gn.monName}: 一，二……[l]一……
wait 1800
{gn.monName}: ……明天，[l]几点上班？
out right
out dialog
wait 500
bg cg_photo_9001020
flash bg ffffff 700
wait 1500
wait click
