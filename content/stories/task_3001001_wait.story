; Plays until there are two 云絮布.
bg bg_4
right keeper_calm
left smith_calm
铁匠: 两匹【云絮布】。[l]不急，我这排数错了。
