; A lesson in frightening.
bg bg_city_1
right keeper_calm
left scarecrow_calm
稻草人: 乌鸦在教我怎、怎么吓它。
{gn.myName}> 学会了吗？
left scarecrow_surprised
shake left 8 0 0.85
稻草人: 哇！
out right
wait 900
right crow_calm
乌鸦> 哇。
left scarecrow_happy
稻草人: ……它说，发音很好。
