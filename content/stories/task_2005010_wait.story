; After the end of the main story a postcard comes with each level. Plays until the next one is there.
@ transparent
left maimai_calm
阿麦: 邮差说，下一张明信片在路上了。
? 要多久？ -> long
? 他迷路了？ -> lost
[long]
阿麦: 牧场每长一级，他就远远地多看见一点。[l]看见信箱就到。
end
[lost]
left maimai_happy
阿麦: 他说没有。[l]他说是路迷他了。
