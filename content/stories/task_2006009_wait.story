; The letter is on its way, and so is its addressee. Plays until level 39.
@ transparent
left maimai_calm
阿麦: 信寄走了。[l]牧场满三十九级，就该送到了。
? 走到哪儿了？ -> where
? 会不会寄丢？ -> lost
[where]
阿麦: 他说，正在打听地址。
wait 600
left maimai_surprised
阿麦: ……他问我了。
end
[lost]
left maimai_happy
阿麦: 不会。[l]收信的和送信的，从来没走散过。
