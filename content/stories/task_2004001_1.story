; Plays until there are five dried fish.
@ transparent
left smith_calm
铁匠: 五条【小鱼干】。[l]四条它不认，它会数。
