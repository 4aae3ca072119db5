; The first steps in 潮音湾. The baker's bag (task_1001013_1) is opened, and what is in it finds the letter. Next: 退潮沙洲.
@ stopBgm
bg bg_city_2
sound effect_sea
right keeper_calm
left captain_calm
独眼船长: 慢点走。[l]岸上不晃，容易摔。
独眼船长: 来看海的？
? 是它先叫我的 -> call
? 它好大 -> big
[call]
独眼船长: 它天天叫。[l]你是头一个答应的。
-> bag
[big]
独眼船长: 退潮呢。[l]这是小号的。
[bag]
left captain_surprised
独眼船长: 怀里抱的什么？
{gn.myName}> 风。想家了就打开。
left captain_happy
独眼船长: 你带着风，来海边？
wait 900
right keeper_sad
wait 700
: 你把袋子打开了一点点。
music bgm_memory 0.6
sound effect_windy
shake bg 14 0 0.94
wait 1800
left octopus_surprised
八爪老板: 谁家的面包出炉了？！
left captain_surprised
独眼船长: ……刚下气球，就想家了？
{gn.myName}> 一点点。
wait 900
left captain_sad
独眼船长: 这下好了。[l]现在我们也想你家了。
right keeper_happy
wait 900
sound whoosh
shake bg 10 0 0.9
left captain_surprised
独眼船长: 哎，它往【退潮沙洲】跑了！沙子底下……吹出一封信！
left captain_happy
独眼船长: 你家的风，你去捡。
