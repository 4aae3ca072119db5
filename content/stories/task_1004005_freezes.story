; He hides the side that he has lost. Plays until level 26.
bg bg_shelter
left snowman_calm
雪人: 你好。先别看那半边。[l]还没冻好。
雪人: 牧场满二十六级，就冻好了。
