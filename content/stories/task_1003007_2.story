; The smith makes a bar to push with: four 蓝纹铁锭. Plays until they are there.
@ transparent
left smith_calm
铁匠: 推杆？行。要四块【蓝纹铁锭】。【碰碰车场】里，撞掉一地。
? 做多长？ -> long
? 你也来推吗？ -> come
[long]
铁匠: 站得下多少人，就做多长。
end
[come]
left smith_happy
铁匠: 来都来了。[l]……锅还在火上。
