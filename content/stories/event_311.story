; On the way through the wild: a place that no map shows, as it lies in the fold. "true" begins the fight there, "false" goes on without.
@ transparent
@ stopBgm
music bgm_daily 0.6
right keeper_calm
{gn.myName}> 地图上，这儿是一道折痕。
left 2011010
墨点: 嘘。[l]我们住这儿。
? 住在折痕里？ -> live
? 怎么没人画？ -> drawn
[live]
墨点: 清静。[l]上回来客人，是有人把地图叠反了。
-> ask
[drawn]
墨点: 画了。[l]一叠，就没了。
[ask]
wait 500
墨点: 来都来了。[l]陪我们闹一场？
? 我轻轻叠回去 -> no
? 闹一场 -> yes
[yes]
event true
墨点: 小点声。[l]隔壁那页在睡觉。
end
[no]
event false
墨点: 好。[l]沿着老印子叠。
