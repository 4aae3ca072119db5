; From the window, on its shift.
@ transparent
left meteor_happy
星星: 我调休。灯让月亮看一会儿。
星星: 昨晚坑里有人说，今天这颗星星好近。
wait 500
left meteor_calm
星星: 我没出声。[l]我又亮了一点点。
