; The whole town remembers at once. The door (task_10010061_1), the pan (task_2001005_0).
bg bg_city_1
right 3017010
left keeper_calm
{gn.myName}: 装好了。摇吧。
{gn.monName}> 攒了三天的。[l]你捂一下耳朵。
sound chime_hello3
flash bg ffffff 400
wait 700
left baker_surprised
面包师: 我忘了睡觉！
left smith_surprised
铁匠: 我忘了锅！
left watchman_surprised
守夜人: 我忘了……[l]现在是白天！
left doudou_surprised
豆老板: 我忘了关门！
wait 900
left doudou_sad
豆老板: ……门在哪儿？
wait 600
right 3017010_happy
{gn.monName}> 好了。[l]都跟从前一样。
