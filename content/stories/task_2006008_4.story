; Who takes it?
bg bg_farm
right keeper_calm
left maimai_happy
阿麦: 写好了！封好了！寄！
wait 900
left maimai_calm
{gn.myName}> 谁去送？
wait 1500
阿麦: ……
wait 900
left maimai_surprised
right keeper_surprised
阿麦: 邮差。
