; She has won, once.
bg bg_4
right keeper_happy
left xiaochao_happy
小潮: 昨晚我赢了！不用洗碗！
{gn.myName}> 恭喜！
left xiaochao_calm
小潮: 我就坐着看他洗。
wait 700
小潮: ……他先洗的锅。
wait 500
left xiaochao_surprised
小潮: 哪有先洗锅的！[l]我就站起来了。
