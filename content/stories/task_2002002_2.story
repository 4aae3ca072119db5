; The scarf fits whatever a lighthouse calls its neck.
bg bg_city_2
right keeper_calm
left captain_happy
独眼船长: 围上了！怎么样？
out left
灯塔: 有点闷。
{gn.myName}> 你围住了它的门。
灯塔: ……难怪今天没人来看我。
wait 500
left captain_surprised
独眼船长: 往上，往上。好！
flash bg fff6c0 800
wait 600
out left
灯塔: 暖和。[l]今晚我照远一点。
