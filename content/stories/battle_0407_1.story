; In the middle of the fight at 话多瀑布: the rest of the sentence.
@ transparent
left 5022010
瀑布: ——所以说！
瀑布: ……我刚才说到哪儿了？
