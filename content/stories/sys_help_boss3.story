; Help of the boss 起床气, who wakes when the drum sleeps. The captain whispers.
@ transparent
left captain_calm
独眼船长: （小声）周五到周日，鼓一停，它就醒。
[menu]
? 怎么打？ -> how
? 有礼物吗？ -> prize
? 懂了 -> bye
[how]
独眼船长: （小声）戳到它困为止。一小时攒一次机会，最多三次。它怕火属性。
-> menu
[prize]
独眼船长: （小声）戳得越多，散场时领得越多。
-> menu
[bye]
left captain_happy
独眼船长: 晚安！！[l]……（小声）晚安。
