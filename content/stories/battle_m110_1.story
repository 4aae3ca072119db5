; In the middle of the fight behind the door: the furniture of 石爪's home gets up.
@ transparent
left 4020010
椅子: 没事，你接着坐。[l]我站一会儿。
