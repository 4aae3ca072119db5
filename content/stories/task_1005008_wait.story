; Plays until the scarecrow has three sticks.
@ transparent
left scarecrow_surprised
稻草人: 三、三根【晒干的木枝】。楼梯上就有。
left scarecrow_calm
稻草人: 不急，我先练字。[l]会一撇了。
