; How many bowls it was.
@ transparent
left maimai_calm
阿麦: 它吃了几碗？
? 一碗 -> one
? 连碗一起吃了 -> bowl
[one]
阿麦: 我准备了三碗。[l]……那两碗是我吃的。
end
[bowl]
left maimai_surprised
阿麦: 那是我家的碗。
wait 600
left maimai_happy
阿麦: 下回我带盘子来。[l]盘子硬，顶饿。
