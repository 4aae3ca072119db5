; From 霜叶谷, where everybody claps.
@ transparent
left maimai_calm
阿麦: 霜叶谷的。上面只有一个手印。
阿麦: “收到请拍一下。”
? 拍一下 -> clap
[clap]
sound pop
wait 900
left maimai_surprised
阿麦: 背面还有一行。
wait 600
阿麦: “听见了。”
