; Out of breath at last, it queues, and that is the end of the fight.
@ transparent
left 9998022
right 9998021
大风: 那……给我一个号。
最后一片叶子> 明年的，行吗？
大风: ……我记一下。
