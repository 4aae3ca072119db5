; An island that nobody has visited. All that ever came from over there were cakes; this year's was tied (task_1002003_2). The song comes twice a day.
; Nobody lives here: the market, the shop and the association have just come by (chat_doudou_3).
@ stopBgm
bg bg_city_6
music bgm_daily 0.6
left isle_calm
wait 1500
right keeper_calm
left isle_surprised
对面: 今年的，会走路。
right keeper_surprised
{gn.myName}> 我不是蛋糕。
left isle_calm
对面: 早上那三位也这么说。[l]都说是顺路。
wait 600
对面: 可是从对面来的，都是蛋糕。
{gn.myName}> 对面？我们管你这儿叫对面。
wait 500
left isle_surprised
对面: ……那谁在这边？
right keeper_calm
? 唱歌的是你？ -> song
? 你怎么老跑调？ -> tune
[tune]
left isle_calm
对面: 路上颠的。
[song]
left isle_calm
对面: 歌漂过来，要六个钟头。[l][r]到这儿都凉了，我热一遍。
wait 700
left isle_happy
对面: 从前来的是蛋糕。一年一个，蜡烛还亮着。
left isle_sad
对面: 今年没来。
silence
wait 1200
对面: 歌也好。[l]就是，没什么可吹的。
wait 1400
right keeper_sad
{gn.myName}> ……今年的，我们系了绳子。
wait 1200
music bgm_memory 0.5
left isle_happy
对面: 系着好。[l]漂着冷。
