; A cake for the tide, in the wrecked café. Each year it has swum away before anybody had a bite. Next: a candle, 雾角崖.
bg bg_stage_0204
right keeper_calm
left octopus_happy
八爪老板: 我来帮厨！八只手，做八层。上面写谁？
{gn.myName}> “潮汐，生日快乐。”
八爪老板: 它多大了？
? 每天都不一样 -> day
? 很大 -> big
[day]
left octopus_calm
八爪老板: 也是。早上到膝盖，晚上到脖子。
-> taste
[big]
left octopus_calm
八爪老板: 有多大？[l]早上到膝盖，晚上到脖子。
[taste]
{gn.myName}> 去年的蛋糕好吃吗？
wait 500
left octopus_sad
八爪老板: 不知道。做了三十年，没人吃过。
八爪老板: 歌才唱一句，它就来了。大家抱着救生圈跑，[l]蛋糕自己漂走。
left octopus_happy
八爪老板: 今年我系了绳子。就差蜡烛了，去【雾角崖】点，那儿的火柴不怕湿。
