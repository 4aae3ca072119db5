; Berry bread: one bite wakes the town, as hoped in task_2001002_1, and one man may sleep. Note eighteen: task_2001002_0.
bg bg_2
right keeper_calm
left baker_happy
面包师: 脆、脆莓面包。你先咬。
sound pop
shake bg 0 14 0.8
right keeper_surprised
left auntie_surprised
市场大婶: 谁？！
left watchman_surprised
守夜人: 天亮了？！
{gn.myName}> 全镇都醒了。
left baker_calm
面包师: 那我……哈啊……
wait 600
left note_calm
字条: 第十九张。晚安。
