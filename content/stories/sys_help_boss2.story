; Help of the boss 爆响之炉: three attempts, one back an hour, everybody together, reward by damage.
@ transparent
left usher_happy
检票员: 今晚入场送爆米花。[l]不送也会飞过来。
[menu]
? 怎么打？ -> how
? 有礼物吗？ -> prize
? 懂了 -> bye
[how]
检票员: 周三、周六、周日晚上，大家一起摇空它。一小时攒一次机会，最多三次。它怕水属性。
-> menu
[prize]
检票员: 摇得越多，散场时领得越多。票根别丢，洞归我。
-> menu
[bye]
left usher_calm
检票员: 头发上有一颗。[l]不，另一边。
