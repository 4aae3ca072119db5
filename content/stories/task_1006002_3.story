; For thirty years nobody could tell him how they taste (task_1002003_2). One of his hands keeps this tavern, and shows behind the bar as soon as nobody stands before it.
@ transparent
right keeper_calm
left octopus_surprised
八爪老板: 三十个，它都吃了？！
wait 700
left octopus_sad
八爪老板: 你替我问。[l]我扶着点。
out right
: 他用七只手扶住了桌子。[l][r]柜台后面那只，也不摇了。
? 好吃吗？ -> taste
? 哪个最好吃？ -> best
[taste]
right isle_calm
对面> 第一年，甜。[l]第二年，字化了。也甜。
-> twelfth
[best]
right isle_happy
对面> 刚漂来的那个。[l]每年都是。
[twelfth]
wait 600
八爪老板: 那……第十二年呢？
right isle_happy
对面> 咸淡正好。
wait 1200
left octopus_surprised
八爪老板: 那年，[l]我忘了放盐。
