; What an innkeeper is afraid of: thirty years of cake (task_1002003_2).
bg bg_4
left octopus_calm
right ghost_surprised
sound whistle_shout
shake right 0 16 0.86
鬼先生> 哇！
wait 900
八爪老板: 您好，两位？
right ghost_sad
wait 700
鬼先生> ……来一杯吧。多少钱？
八爪老板: 我翻翻账本。
wait 1200
left octopus_surprised
八爪老板: 八层蛋糕，做了三十年……[l]一次都没收钱？！
sound skill_water
flash bg 2b2340 700
wait 900
right ghost_surprised
鬼先生> 他喷墨了！是……是我吓的？
? 是 -> yes
[yes]
wait 1200
right ghost_happy
鬼先生> 我身上也有一点。
wait 700
鬼先生> 这块不熨了。[l]我留着。
