; A leave form that suits a wheel: six 云絮布. Until they are there: task_1003003_wait.
@ transparent
left usher_calm
检票员: 请假要写请假条。它一个字，有我这么高。
检票员: 得要六匹【云絮布】铺开。【检票坡】上就有，逃票的拿它当翅膀。
? 它拿什么写？ -> pen
? 它会写字？ -> write
[pen]
left usher_happy
检票员: 过山车。蘸墨水。
end
[write]
left usher_happy
检票员: 会写圆的。
