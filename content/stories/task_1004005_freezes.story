; Plays until level 26.
bg bg_stage_0404
雪人: 先别过来。[l]我还没冻好。牧场满二十六级再来。
