; The best place at the stove is the cat's, so the smith works in the snow. Yes (also a skip) takes the quest.
event true
bg bg_city_4
right keeper_calm
left smith_sad
铁匠: 来帮工三天了，锤子还是凉的。
{gn.myName}> 工坊里不是有炉子？
铁匠: 炉边有只猫。[l]最好的位置，永远是它的。
? 猫是对的 -> no
? 挤一挤？ -> squeeze
? 我去请它让让 -> yes
[squeeze]
铁匠: 挤过。[l]它把我挤出来了。
[yes]
left smith_happy
铁匠: 带五条【小鱼干】。它肯谈，只是收费。
end
[no]
event false
left smith_calm
铁匠: 嗯。[l]我也没说它不对。
