; An answer has come. What became of its first word: task_2006008_1.
@ transparent
right keeper_calm
left maimai_happy
阿麦: 邮差回信了！就三个字。
wait 600
left maimai_calm
阿麦: “你也好。”
wait 900
{gn.myName}> 检票员剪掉的那个“你”……
left maimai_happy
阿麦: 他给补上了。
