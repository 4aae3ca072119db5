; A star has to find its feet first. Plays until level 30.
@ transparent
left maimai_calm
阿麦: 它说腿软，走不了远路。[l]要歇到牧场满三十级。
? 星星有腿？ -> legs
? 它在哪儿歇？ -> where
[legs]
left maimai_surprised
阿麦: 五条。[l]哪条软，它还在试。
end
[where]
left maimai_happy
阿麦: 萝卜坑里。[l]萝卜往边上挪了挪。
