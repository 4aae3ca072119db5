; In the middle of the fight at 月汐祭坛: the drum itself comes out.
@ transparent
left 4018010
潮鼓: 停——[l]谁把《生日歌》唱成了号子？
潮鼓: 从头来。[l]我打拍子。
