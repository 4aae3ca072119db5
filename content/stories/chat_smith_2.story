; Since he has his pan back (2001005) the smith makes better pieces of old ones. "shengqi" opens his forge. The talk ends
; with that, as what he says there of a piece (afterStory in item_exchange_info) would wait for its end.
@ transparent
right keeper_calm
left smith_calm
铁匠: 旧的给我，我打成好的。
? 现在就打 -> forge
? 打坏了呢？ -> broken
[broken]
铁匠: 那就煎蛋。[l]煎了二十年，没坏过。
end
[forge]
event shengqi {}
