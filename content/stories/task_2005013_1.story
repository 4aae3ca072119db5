; From 游乐高地: a card with a hole, for the sunset that the wheel once stopped for.
@ transparent
right keeper_calm
left maimai_calm
阿麦: 这张中间有个洞。
{gn.myName}> 检票员寄的。
阿麦: “已检。请对着西边看。”
wait 1200
left maimai_happy
阿麦: 哇。[l]一整个日落，刚好装下。
