; In the middle of the midnight fight at the mine: they had said that they were three.
@ transparent
left 1001040
第三个: 对不起，我来晚了！
第三个: 门在哪儿来着？
