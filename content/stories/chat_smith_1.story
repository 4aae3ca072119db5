; The art of the smith, in three words.
@ transparent
right keeper_calm
left smith_calm
铁匠: 打铁，就三个字。
wait 500
铁匠: 火候。
{gn.myName}> 这是两个字。
wait 500
left smith_happy
铁匠: 第三个还没熟。
