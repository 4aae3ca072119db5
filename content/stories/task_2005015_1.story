; From 星落原: the star stays up, and the keeper of the stairs was greeted once more.
@ transparent
right keeper_calm
left maimai_calm
阿麦: 这张是黑的。[l]得把灯关了看。
wait 900
left maimai_happy
阿麦: “我很好。三天没掉了。”
{gn.myName}> 旁边那行小字呢？
left maimai_calm
阿麦: 楼梯管理员的。[l]“你好！二千九百九十……”
wait 700
left maimai_sad
阿麦: “……一。”
