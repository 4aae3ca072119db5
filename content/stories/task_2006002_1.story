; A second door, for those behind the first. Plays until there are six pieces of 铁木.
@ transparent
left smith_calm
铁匠: 给它们也打一扇。要六根【铁木】。[l]那木头谁都不肯认，特别坚强。
? 要那么坚强？ -> strong
? 哪儿有铁木？ -> where
[strong]
铁匠: 三十只，一只敲一下。[l]敲完，从头再来。
end
[where]
铁匠: 【矿石铺】换得到。[l]铺子在老矿工的胡子里。
