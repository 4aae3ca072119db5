; Any commission of 潮音湾's association that isn't done yet, tapped again. Comes often.
@ transparent
小潮> 还差一点。单子拿盘子压着，今天丢不了。
小潮> 你忙你的。[l]我先把碗洗了。
