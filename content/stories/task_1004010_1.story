; Five to three. Everybody is up, more or less.
@ stopBgm
bg bg_city_4_night
music bgm_memory 0.6
right keeper_mitten_calm
left paipai_calm
拍拍婆婆: 三点差五分。都起来了？
left baker_happy
面包师: 早。[l]热的，趁手还空着。
left kid_happy
镇上的孩子: 我没睡！[l]我从昨天就没睡！
left watchman_calm
守夜人: 呼……
? 叫醒他 -> wake
? 让他睡 -> sleep
[wake]
left watchman_surprised
守夜人: 我在值班！[l]……这里是哪儿？
-> down
[sleep]
left baker_calm
面包师: 他举着手睡的。[l]算到场。
[down]
left paipai_calm
拍拍婆婆: 好。把手放下来。
right keeper_mitten_surprised
{gn.myName}> 放下来？
left paipai_happy
right keeper_mitten_happy
拍拍婆婆: 搓热。[l]冷手拍不响。
