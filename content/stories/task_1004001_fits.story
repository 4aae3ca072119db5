; The mitten is a size too large. Plays until level 24.
@ transparent
left maimai_calm
阿麦: 手套大了一号。[l]条子背面有尺码：“牧场满二十四级。”
? 手会长大？ -> grow
? 塞点棉花呢？ -> cotton
[grow]
阿麦: 干活干的。[l]面包师那双，一只顶我两只。
end
[cotton]
left maimai_surprised
阿麦: 塞过了。[l]拍起来没声音。
