; 阿麦 has learned to whistle for his sheep.
@ transparent
right keeper_calm
left maimai_happy
阿麦: 我学会吹口哨叫羊了！[l]你听。
sound whistle_hello1
wait 900
{gn.myName}> 羊没来。
wait 600
left maimai_calm
阿麦: 你来了。
wait 400
left maimai_happy
阿麦: 也行。
