; In the middle of the fight for seats: the whale takes one at the edge.
@ transparent
left 5024010
云鲸: 我坐下了。
wait 600
left 5024010_surprised
云鲸: ……下面是谁？
