; The hammer has its jumper. It makes no sound now.
bg bg_4
right keeper_calm
left smith2_happy
铁匠: 穿上了。你听。
wait 900
: 噗。
wait 700
right keeper_surprised
{gn.myName}> 打铁没声了？
left smith2_calm
铁匠: 像猫走路。[l]隔壁头一回，没来敲墙。
? 线头呢？ -> end
? 它暖和吗？ -> warm
[warm]
铁匠: 它没说。[l]也没哆嗦。
[end]
right keeper_calm
left smith2_happy
铁匠: 剩的团给你。线头我藏好了。
{gn.myName}> 藏哪儿了？
wait 700
left smith2_calm
铁匠: ……我也找不着了。
