; In the middle of the fight at 雪人候车亭: a bus, but not theirs.
@ transparent
left snowman_surprised
sound place_bell
雪人: 车来了！[l]……不是春天。
雪人: 坐回去，坐回去。
