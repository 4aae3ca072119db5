; Whatever was made: it fries. Where the old pan shines now: task_1002002_3.
bg bg_2
right keeper_calm
left smith_calm
铁匠: 做好了？我看看。
wait 700
铁匠: 能煎。
{gn.myName}> 这是打架用的。
left smith_happy
铁匠: 煎完再打。[l]趁热。
? 那口旧锅呢？ -> pan
? 要双黄的 -> egg
[pan]
left smith_calm
铁匠: 我擦得很亮。[l]到哪儿都会发光的。
end
[egg]
铁匠: 一人一黄。[l]坐。
