; It has fallen over, and that is the end of the fight.
@ transparent
left 9998023_surprised
惯性: 停了。[l]……原来天是不转的。
