; Sit still, please. Then the fight.
bg bg_farm
right keeper_calm
left maimai_happy
阿麦: 都坐好了！谁也别动！
out left
left 1006010_surprised
絮球: 阿……阿……
right keeper_surprised
{gn.myName}> 忍住！
wait 900
sound whistle_oops
flash bg ffffff 300
out left
wait 400
left maimai_surprised
阿麦: 别追！[l]你们一追，全站起来了！
