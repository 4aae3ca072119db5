; Plays until there are three sticks.
@ transparent
left scarecrow_calm
稻草人: 三根【晒干的木枝】，路口就有。
left scarecrow_sad
稻草人: 信我捧着呢。[l]是、是信在抖。
