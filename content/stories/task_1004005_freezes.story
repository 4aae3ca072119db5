; Who it is shows only in task_1004005_2. Plays until level 26.
bg bg_shelter
雪人: 先别过来。[l]我还没冻好。牧场满二十六级再来。
