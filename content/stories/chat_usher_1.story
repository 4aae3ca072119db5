; What becomes of the holes.
@ transparent
left usher_happy
检票员: 九年，我攒了三罐洞。
? 洞怎么攒？ -> how
? 攒来做什么？ -> what
[how]
检票员: 客人拿走票，我拿走圆的那片。
[what]
left usher_calm
检票员: 冬天要是不下雪，就托气球带上去撒。
wait 400
left usher_sad
检票员: 去年撒过。[l]扫到了夏天。
