; The whale has used the sun as a bedside lamp. It has never seen the light go out, either.
bg bg_stage_0307
right keeper_calm
left captain_angry
独眼船长: 人齐了，爆米花齐了，太阳呢？
out left
云鲸: 呼……
left captain_surprised
独眼船长: 喂！你压着太阳了！
out left
云鲸: 嗯？这不是……床头灯吗？
? 借我们看一分钟 -> lend
? 你每天都压着它？ -> daily
[daily]
云鲸: 每天。[l]暖和。
[lend]
云鲸: 一分钟？[l]谁看一分钟就够？
left captain_calm
独眼船长: 一个转了四十年的。
wait 700
out left
云鲸: ……那我挪挪。
shake bg 14 0 0.93
flash bg fff6c0 900
bg bg_sun
wait 900
right keeper_happy
云鲸: 关灯的时候，叫我一声。[l]我每天都先睡着了。
