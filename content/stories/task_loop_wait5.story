; Any commission of headquarters that isn't done yet, tapped again. Comes often.
@ transparent
白柚> 还差一点。单子我收着。
白柚> 楼梯管理员说他来记。[l]他数到四百零一，忘了。
