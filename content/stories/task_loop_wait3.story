; Any commission of the highland's association that isn't done yet, tapped again. Comes often.
@ transparent
鬼先生> 还差一点。单子我替您收着。
鬼先生> 不用怕我下班。[l]我穿墙回来就是。
