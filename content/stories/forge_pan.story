; The pan has become a sickle (item_exchange_info, dazao 40103).
@ transparent
right keeper_calm
left smith_calm
铁匠: 它以前煎蛋。
{gn.myName}> 现在呢？
wait 700
left smith_happy
铁匠: 切葱。
