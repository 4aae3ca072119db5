; The bar is ready. It doesn't go through the park's gate, and he has lost a door before (task_10010075_1).
bg bg_stage_0306
right keeper_calm
left smith_happy
铁匠: 打好了。站十二个人，末尾弯一下，挂锅。
right keeper_surprised
{gn.myName}> 真长！
铁匠: 抬稳了，进园门左拐。
wait 500
sound hit_rock
shake bg 10 0 0.85
wait 500
left smith_calm
铁匠: ……又得打一扇门。
