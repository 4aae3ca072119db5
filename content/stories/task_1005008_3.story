; The board says today, and the tomorrows go home. All but one. Next: that one.
bg bg_stage_0507
right keeper_calm
left scarecrow_happy
稻草人: 写好了。“今天修好”。[l]今字真好，笔画少。
out left
wait 700
明天: 修好了？
明天: 修好了！
shake bg 10 0 0.9
right keeper_surprised
{gn.myName}> 你们回哪儿去？
明天: 回明天。
wait 600
明天: 别急。[l]我们一个一个来。
sound whoosh
bg bg_stairs
wait 900
left scarecrow_surprised
稻草人: 最上面那个，没走。[l]它说它太大了，转不了身。
