; From 麦穗镇: bread that is a letter.
@ transparent
right keeper_calm
left maimai_happy
阿麦: 面包师寄来的！[l]写在一片面包上。
{gn.myName}> 写了什么？
left maimai_calm
阿麦: “趁热……”
wait 700
left maimai_sad
阿麦: 后面没了。[l]邮差说，他是趁热的。
