; It has fallen over. Others may still stand, and the fight goes on.
@ transparent
left 9998023_surprised
惯性: 停了。[l]……原来天是不转的。
