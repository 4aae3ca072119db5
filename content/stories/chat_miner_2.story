; The door at the mine has a sign now (task_2006003_2).
@ transparent
left miner_calm
老矿工: 它们在门上挂了块牌子。[l]“敲门请进。”
? 敲错了呢？ -> wrong
? 不敲呢？ -> not
[wrong]
left miner_happy
老矿工: 没有敲错的。[l]昨晚是风敲的，也请进去坐了。
end
[not]
老矿工: 反面写着，“不敲也请进”。
wait 700
老矿工: 下面一行小字。[l]“还是敲一下吧。”
