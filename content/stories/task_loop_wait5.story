; Any commission of headquarters that isn't done yet, tapped again. Comes often.
@ transparent
left stairs_calm
楼梯管理员: 还差一点。单子我记着。[l]四百零一，四百零……
left stairs_sad
楼梯管理员: ……一。
