; A grown 纸鸢 is wanted. Plays until it is there.
@ transparent
left maimai_calm
阿麦: 【纸鸢】要长大了才牵得动人。蛋孵了吗？
? 快了 -> soon
? 园长还好吗？ -> up
[soon]
left maimai_happy
阿麦: 等不及，就给它看【催熟怀表】。
end
[up]
阿麦: 挺好。刚才路过我家，[l]还问了路。
