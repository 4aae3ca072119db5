; In the middle of the fight for the mill: the watch is struck, sleeps on, and says in its sleep who is to be struck.
@ transparent
left 1005010
守夜人: 九十八只……别敲我……[r]拖去敲【闹钟】……九十九只……
