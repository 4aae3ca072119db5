; In the middle of the fight at 最后一片叶子: the big wind has no number.
@ transparent
大风: 让一让，我赶时间。
最后一片叶子: 请取号。
大风: ……在哪儿取？
