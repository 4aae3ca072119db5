; The berries are there, and so is the table. Next: the pot.
@ transparent
left maimai_happy
阿麦: 八颗，齐了！[l]桌子也接好了，从你家一直摆到我家。
left maimai_calm
阿麦: 篱笆说，今晚它让一让。
left maimai_happy
阿麦: 去敲锅吧。[l]猫老板娘等着呢。
