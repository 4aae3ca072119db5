; Now he sits there himself.
bg bg_city_4
right keeper_calm
left smith_happy
铁匠: 它收下了！让我坐一会儿！
wait 1200
left smith_calm
铁匠: ……
? 不是要打铁吗？ -> work
? 舒服吗？ -> nice
[work]
铁匠: 打。[l]等我站起来。
-> cat
[nice]
铁匠: 我明白猫了。
[cat]
wait 800
铁匠: 劳驾。[l]能给我也带条小鱼干吗？
