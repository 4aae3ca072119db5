; Three thousand, nearly.
@ transparent
left stairs_happy
楼梯管理员: 昨晚做梦，我数到三千了！
? 恭喜！ -> good
? 然后呢？ -> then
[then]
left stairs_calm
楼梯管理员: 然后闹钟说，早上好。
wait 600
[good]
left stairs_sad
楼梯管理员: ……一。
