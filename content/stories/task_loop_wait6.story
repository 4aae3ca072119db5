; A commission of the island that isn't done yet, tapped again. Comes often. Twice a day the tide looks in (chat_isle_1).
@ transparent
白柚> 还差一点。单子我收着，没漂走。
白柚> 潮水替你看过两遍。[l]它没说什么。
