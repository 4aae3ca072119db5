; Everybody is to sit for the picture, which takes room. Plays until level 37.
@ transparent
left maimai_calm
阿麦: 墨有了，人坐不下。[l]牧场满三十七级，草地才够大。
? 挤一挤？ -> squeeze
? 谁最占地方？ -> big
[squeeze]
阿麦: 挤过。云鲸坐在最边上。[l]后来就没有边上了。
end
[big]
left maimai_happy
阿麦: 摩天轮。[l]它说它可以侧着。
