; In the middle of the fight at 最后一片叶子: the big wind has no number.
@ transparent
left 9998022
right 9998021
大风: 让一让，我赶时间。
最后一片叶子> 请取号。
大风: ……在哪儿取？
